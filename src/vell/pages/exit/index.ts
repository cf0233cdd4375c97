/** For the second route that opens the same list. */
export const loadExitList = () => import('./list/ExitListExcavator')
