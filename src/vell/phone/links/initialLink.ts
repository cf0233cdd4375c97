import { Linking } from 'react-native'
import { getText, removeText, setText } from '../keyValueStore'

const KEY = 'FOLLOWED_LINK'

/** The link that started the app. */
export async function getInitialLink() {
  const [link, followed] = await Promise.all([Linking.getInitialURL(), getText(KEY)])
  if (followed !== null) await removeText(KEY)
  return link === followed ? null : link
}

/** Notes the link as followed: a restart gets it again, and would lead back to the screen that has failed. */
export async function leaveInitialLink() {
  const link = await Linking.getInitialURL()
  if (link) await setText(KEY, link)
}
