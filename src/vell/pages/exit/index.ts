/** The list of exits has a second route, in `pages/exit-list`. */
export const loadExitList = () => import('./list/ExitListExcavator')
