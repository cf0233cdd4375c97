import { Button } from '@/kit/Button'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useFocus } from '@/kit/hooks/useFocus'
import { IconCheckCircle } from '@/kit/icons/IconCheckCircle'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { beginAnew } from '@/services/context'
import { Farm } from '@/services/farm'
import type { ScreenProps } from '@/services/routes'
import { CardPackItem } from '../cards/CardPackItem'
import { packPrice } from '../cards/packPrice'

/** A card pack has been bought: on to the leads, or to the card. */
export default function PurchaseSuccess({
  navigation,
  route,
}: ScreenProps<'/merchant/cardpack/purchase-success'>) {
  const pack = route.params?.data ?? {}
  const plant = (point: string) =>
    Farm.plant({ key: `vell_app_cardpack_purchase_success_${point}`, method: 'view', params: pack })
  useFocus(() => plant('sw'))

  const finish = () => {
    plant('done_ck')
    navigation.goBack()
  }
  const openLeads = () => {
    plant('lead_list_ck')
    navigation.replace('/merchant/lead/list')
  }
  const openWallet = () => {
    plant('cardpack_list_ck')
    beginAnew(navigation, { name: '/merchant/coupon/list', params: { tab: 'cardpack' } })
  }
  const done = (
    <Button type="flat" hitSlop={10} onPress={finish}>
      完成
    </Button>
  )
  return (
    <Page>
      <Header title={null} Right={done} />
      <ScrollArea style="flex-1" contentContainerStyle="pt-24 pb-12">
        <View style="items-center gap-8 pb-12">
          <IconCheckCircle width={64} height={64} style={css('text-primary')} />
          <Text role="heading" style="text-18 text-500">
            购卡成功
          </Text>
          <Text style="text-32 text-600 text-din">¥{packPrice(pack)}</Text>
        </View>
        <CardPackItem data={pack} showPrice={false} />
      </ScrollArea>
      <Footer>
        <Button size="xxl" onPress={openLeads}>
          去线索大厅看看
        </Button>
        <Button type="flat" style="pv-8" onPress={openWallet}>
          <Text style="text-primary">查看已购卡</Text>
          <Chevron style="text-primary ml-4" />
        </Button>
      </Footer>
    </Page>
  )
}
