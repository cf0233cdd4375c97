/** Returns true when it has taken the press. */
export type BackHandler = () => boolean
