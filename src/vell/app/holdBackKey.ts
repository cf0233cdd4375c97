import { onBackPress } from '@/phone/backButton'

/** For `useFocusEffect` of screens that only their own buttons leave; screens above them keep the key. */
export const holdBackKey = () => onBackPress(() => true)
