const wish = '(prefers-reduced-motion: reduce)'

/** True while the user wants things to stand where they belong at once. */
export const wantsLessMotion = () => matchMedia(wish).matches
