import { getRandomBytes, randomUUID } from 'expo-crypto'

export const randomId = () => randomUUID()

/** For keys and paddings: from the system's own source. */
export const randomBytes = (count: number) => getRandomBytes(count)
