// Local storage answers at once, so the order of the calls is the order of the effects.
export const getText = async (key: string) => localStorage.getItem(key)
export const setText = async (key: string, text: string) => localStorage.setItem(key, text)
export const removeText = async (key: string) => localStorage.removeItem(key)

/** A browser has no encrypted store. */
export { getText as getSecret, setText as setSecret, removeText as removeSecret }

/** The browser's tabs write into one storage. */
export const isShared = true
export const onOtherTab = (hear: () => void) => window.addEventListener('storage', hear)
