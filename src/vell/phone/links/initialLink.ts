import { Linking } from 'react-native'
import { getText, removeText, setText } from '../keyValueStore'

const KEY = 'FOLLOWED_LINK'

/** The link that started the app. */
export async function getInitialLink() {
  const [link, followed] = await Promise.all([Linking.getInitialURL(), getText(KEY)])
  if (followed !== null) await removeText(KEY)
  return link === followed ? null : link
}

/** The system tells it again after a restart from within: who leaves a screen that has failed would be led back to it. */
export async function leaveInitialLink() {
  const link = await Linking.getInitialURL()
  if (link) await setText(KEY, link)
}
