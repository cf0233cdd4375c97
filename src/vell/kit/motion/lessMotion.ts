import { AccessibilityInfo } from 'react-native'

let isReduced = false
const keep = (value: boolean) => void (isReduced = value)

// The phone answers late, and movements can't wait for it: so its setting is kept here.
AccessibilityInfo.isReduceMotionEnabled().then(keep, () => undefined)
AccessibilityInfo.addEventListener('reduceMotionChanged', keep)

/** True while the user wants things to stand where they belong at once. */
export const wantsLessMotion = () => isReduced
