/** iOS puts screens that slide over others above the whole app; this window lies above those. */
export { FullWindowOverlay as OverlayWindow } from 'react-native-screens'
