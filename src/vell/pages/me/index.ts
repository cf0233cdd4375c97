/** The staff's own page, a tab of the home. */
export const loadMeTab = () => import('./MeTab')
