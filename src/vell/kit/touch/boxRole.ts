import { isBrowser } from '@/phone/platform'

/**
 * The role of a box that can be pressed. For "button" react-native-web would draw a <button>, which must not hold another
 * one, as rows and cards do. With a trailing blank it draws a <div>, and the browser still reads the role.
 */
export const boxRole = (isBrowser ? 'button ' : 'button') as 'button'
