/** For the home, of which they are a tab. */
export const loadRepairList = () => import('./list/RepairList')
export const loadExcavatorRepairList = () => import('./excavator/RepairListExcavator')
