import { Linking } from 'react-native'
import { isIOS } from '../platform'
import { isSafeLink, strictAddress } from './rules'

export { getInitialLink } from './initialLink'
export { isSafeLink } from './rules'

/** Hears the links that reach the running app. */
export function onLink(listener: (url: string) => void) {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url))
  return () => subscription.remove()
}

/** An iPhone opens only links that are percent-encoded. Android's map apps would show the place's name with the codes. */
const written = (url: string) => (isIOS ? strictAddress(url) : url)

/** Whether a program on the phone takes the link; nothing where that can't be told, as in a browser. */
export const canOpen = async (url: string): Promise<boolean | undefined> =>
  isSafeLink(url) && Linking.canOpenURL(written(url))

export async function open(url: string) {
  if (!isSafeLink(url)) throw new Error('无法打开该链接')
  await Linking.openURL(written(url))
}
