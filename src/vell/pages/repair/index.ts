/** For the home, of which it is a tab. */
export const loadRepairList = () => import('./list/RepairList')
