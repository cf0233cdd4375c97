import { Page } from '@/kit/Page'
import { lazyPart } from '@/kit/lazyPart'
import type { TabScreenProps } from '../tabs/BottomTabs'
import { CardPage } from './CardPage'
import { useStorefrontCards } from './useStorefrontCards'

// In a file of their own: the dialogs open only after a while.
const HomeDialogs = lazyPart(async () => (await import('./dialogs/HomeDialogs')).HomeDialogs)

/** What the platform has for the merchant today. */
export default function StorefrontHome({ homeHeader }: TabScreenProps) {
  const { cards, phase, load } = useStorefrontCards()
  return (
    <Page>
      {homeHeader}
      <CardPage cards={cards} phase={phase} tab="home" load={load} />
      <HomeDialogs />
    </Page>
  )
}
