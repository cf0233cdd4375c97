/** The home shows the repairs in a tab. */
export const loadRepairList = () => import('./list/RepairList')
export const loadExcavatorRepairList = () => import('./excavator/RepairListExcavator')
