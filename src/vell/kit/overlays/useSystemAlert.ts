/** Does nothing here: only iPhones need the app's own dialogs in place of the system's alerts. */
export const useSystemAlert = () => undefined
