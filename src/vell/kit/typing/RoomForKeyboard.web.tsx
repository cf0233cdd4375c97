/** A browser sees to the room itself. */
export { View as RoomForKeyboard } from 'react-native'
export const keyboardTop = () => Infinity
