/** What the app opens on: the login, or the start-up screen of a user who is logged in. */
export const firstScreens = {
  login: () => import('../login/Login'),
  start: () => import('./InitScreen'),
}
