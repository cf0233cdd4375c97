import { randomUUID } from 'expo-crypto'

export const randomId = () => randomUUID()
