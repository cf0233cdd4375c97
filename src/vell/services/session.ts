/** Counts logins and logouts, so that a late reply can tell that its login has ended. */
let session = 0

export const currentSession = () => session

export const nextSession = () => ++session
