import { Share } from 'react-native'

/** Opens the system's share sheet; settles when it closes. Browsers without one refuse. */
export async function shareText(title: string, message: string) {
  await Share.share({ title, message })
}
