import { Header } from '@/kit/Header'
import { useFocus, useIsStillFocused } from '@/kit/hooks/useFocus'
import { useReturn } from '@/kit/hooks/useReturn'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { plant } from '../cards/plant'
import { HomeMerchantCard } from './me/HomeMerchantCard'
import { HomeRankingCard } from './me/HomeRankingCard'
import { MerchantAccountCard } from './me/MerchantAccountCard'
import { MerchantMenu } from './me/MerchantMenu'
import { TangramList } from './TangramList'
import { refreshFigures, SCENES } from './useStorefrontCards'

/** The merchant's own page: his store, his rank, his account. */
export default function StorefrontMe() {
  const isStillFocused = useIsStillFocused()
  useFocus(() => {
    plant('me_tab_sw', 'view')
    void refreshFigures()
  })
  // By now it may be another day, on which nobody has checked in yet.
  useReturn(() => isStillFocused() && void refreshFigures())
  return (
    <Page>
      <Header mode="safeArea" style="bg-transparent" />
      <ScrollArea style="flex-1">
        <HomeMerchantCard />
        <HomeRankingCard />
        <MerchantAccountCard />
        <TangramList sceneType={SCENES.me} tab="me" />
        <MerchantMenu />
      </ScrollArea>
    </Page>
  )
}
