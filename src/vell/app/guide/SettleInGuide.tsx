/*
 * Lays out the guide between a header whose back button logs out and a footer with the merchant
 * count. The footer's button and the sheet in Benefits share one start function, which reports the
 * press and pushes the web page of the application. Count and footprint come in as props and may
 * be missing, in which case the guide is drawn without them.
 */
import { CouponAd } from '@/components/business/session/Ad'
import { SettleHelper } from '@/components/business/session/SettleHelper'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { Amount, MerchantFootprint } from '@/services/apis/types'
import { Farm } from '@/services/farm'
import type { ScreenNavigation } from '@/services/routes'
import { userStore } from '@/services/stores/userStore'
import { useHeldBackKey } from '../useHeldBackKey'
import { AvatarsPicture } from '../pictures/benefits'
import { GuideBanner } from '../pictures/GuideBanner'
import { Benefits } from './Benefits'
import { FootprintCard } from './FootprintCard'
import { Steps } from './Steps'

type Props = {
  navigation: ScreenNavigation
  merchantCount?: Amount | null
  footprint?: MerchantFootprint | null
}

/** Shows a new merchant what the platform offers, and leads him to the application. */
export function SettleInGuide({ navigation, merchantCount, footprint }: Props) {
  useHeldBackKey()

  const start = () => {
    Farm.plant({ key: 'vell_app_guide_start_ck', method: 'click-push' })
    // With no delay given, the push still waits until the current press has been handled, so that
    // the sheet in Benefits, which calls hide() just before this, is told to close first.
    setTimeout(() => navigation.push('/single-webview', { uri: '/v2/pages/merchant/apply' }))
  }

  // Only text and numbers are printed: 0 becomes '0', while null and undefined become '' and leave
  // the footer's sentence without a figure. String() alone would print the word "undefined".
  const count = ['string', 'number'].includes(typeof merchantCount) ? String(merchantCount) : ''
  // A footprint without a merchant name is not shown at all, since the name is the heading of its
  // card.
  return (
    <Page>
      <Header title="商户入驻" onBack={() => userStore.logout(true)} Right={SettleHelper} />
      <ScrollArea>
        <GuideBanner />
        <View style="height-112 pl-24 pt-28">
          <Text style="text-white text-24 text-500">生意找上门</Text>
          <Text style="text-white text-14 mt-4">设备租赁需求，每天更新</Text>
        </View>
        {footprint?.merchantName ? <FootprintCard footprint={footprint} /> : null}
        <Benefits onStart={start} />
        <View style="ph-12">
          <CouponAd bannerType={3} imgHeight={120} style="mt-12 rounded-8" />
        </View>
        <Steps />
      </ScrollArea>
      <Footer style="gap-8">
        <View style="row items-center justify-center">
          <AvatarsPicture />
          <Text style="text-2 text-13 ml-8" highlightedTexts={[count]}>
            {`${count}商户已加入Quarlo`}
          </Text>
        </View>
        <Button size="xxl" onPress={start}>
          立即入驻
        </Button>
      </Footer>
    </Page>
  )
}
