import { AccessibilityInfo } from 'react-native'

let isReduced = false
const keep = (value: boolean) => void (isReduced = value)

// The system tells its setting only later, and movements don't wait.
AccessibilityInfo.isReduceMotionEnabled().then(keep, () => undefined)
AccessibilityInfo.addEventListener('reduceMotionChanged', keep)

/** True while the user wants things to stand where they belong at once. */
export const wantsLessMotion = () => isReduced
