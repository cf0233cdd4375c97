import { isBrowser } from '@/phone/platform'

/**
 * The role of what answers presses. In a browser the role alone would make a <button>, which must not hold another
 * one; rows and cards do. The trailing blank keeps the box a plain one, and the role stays.
 */
export const boxRole = (isBrowser ? 'button ' : 'button') as 'button'
