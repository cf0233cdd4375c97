import { context } from '@/services/context'

/** Goes to a screen from a card or a button that has no navigation of its own. */
export const open = async (name: string, params?: object) =>
  (await context()).navigation.navigate(name, params)
