import { useNavigation } from '@react-navigation/native'
import { handleAction, openActionLink, type ActionRecord } from '@/components/business/session/actionRouter'
import type { TabNavigation } from '../tabs/BottomTabs'

/** Where a card leads: a screen that it names, or a link. Invalid addresses do nothing. */
export function useCardLinks() {
  const navigation = useNavigation<TabNavigation>()
  const openAction = (action?: ActionRecord | null) => handleAction(navigation, action)
  const openLink = (link?: string | null) => openActionLink(navigation, link)
  return {
    openAction,
    openLink,
    /** The link where there is one, else the screen. */
    openEither: ({ link, action }: { link?: string | null; action?: ActionRecord | null }) =>
      link ? openLink(link) : openAction(action),
  }
}
