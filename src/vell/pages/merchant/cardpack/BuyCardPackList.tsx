import { useRef, useState } from 'react'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { List } from '@/kit/List'
import type { ListHandle } from '@/kit/List'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import type { PageRequest } from '@/kit/hooks/usePagedList'
import { Apis } from '@/services/apis'
import type { CardPackage } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import { Farm } from '@/services/farm'
import { listOf } from '@/services/listOf'
import { Toast } from '@/services/overlays'
import type { ScreenProps } from '@/services/routes'
import { merchantStore } from '@/services/stores/merchantStore'
import { CardPackItem } from '../cards/CardPackItem'
import { packPrice } from '../cards/packPrice'
import { CardRulesLink } from './CardRulesLink'
import { CardPackDetail } from './CardPackDetail'
import { CardPackPayment } from './CardPackPayment'
import type { CardPackPaymentHandle } from './CardPackPayment'

const plant = (point: string, pack?: CardPackage) =>
  Farm.plant({
    key: `vell_app_cardpack_${point}_sw`,
    method: 'view',
    params: pack && { cardpackId: pack.id },
  })

/** The card packs on sale. */
export default function BuyCardPackList({ navigation }: ScreenProps) {
  const list = useRef<ListHandle>(null)
  const payment = useRef<CardPackPaymentHandle>(null)
  const [chosen, setChosen] = useState<CardPackage>()
  const [isStocked, setIsStocked] = useState(false)

  const load = async ({ setData }: PageRequest<CardPackage>) => {
    const packs = listOf(await Apis.merchant.cardPack.buyableList())
    setData(packs)
    setIsStocked(packs.length > 0)
    plant(packs.length ? 'buy_list' : 'buy_list_empty')
  }
  const choose = (pack: CardPackage) => {
    setChosen(pack)
    plant('detail', pack)
  }
  const leave = () => {
    plant('detail_cancel', chosen)
    setChosen(undefined)
  }
  const buy = () => {
    if (!chosen) return
    plant('detail_buy', chosen)
    setChosen(undefined)
    payment.current?.show(chosen)
  }

  const finish = (pack: CardPackage, isTold?: boolean) => {
    payment.current?.hide()
    // If this fails, the next screen that shows the figures loads them.
    void merchantStore.refresh().catch(() => undefined)
    list.current?.refresh()
    eventEmitter.emit('update:lead-record')
    if (isTold) return
    Toast.show('购买成功')
    // WeChat may answer when the merchant has gone on to something else.
    if (navigation.isFocused()) navigation.navigate('/merchant/cardpack/purchase-success', { data: pack })
  }
  const fail = (text: string, isTold?: boolean) => {
    payment.current?.hide()
    if (!isTold) Toast.show(text)
  }

  return (
    <Page>
      <Header />
      <List
        ref={list}
        style="flex-1"
        query={{}}
        onRequest={load}
        keyExtractor={({ id }, index) => String(id ?? index)}
        renderItem={({ item }) => <CardPackItem data={item} buyable onBuy={choose} />}
        ListFooterComponent={isStocked ? <CardRulesLink /> : undefined}
      />
      <ModalBottom
        visible={chosen !== undefined}
        title="购买卡"
        gestureDisabled
        childrenStyle="min-height-auto max-height-90%"
        onHide={() => setChosen(undefined)}
      >
        {chosen ? (
          <>
            <ScrollArea style="flex-auto">
              <CardPackDetail data={chosen} />
            </ScrollArea>
            <Footer style="row">
              <Button size="xxl" type="tertiary" onPress={leave}>
                取消
              </Button>
              <Button size="xxl" onPress={buy}>
                {`${packPrice(chosen)}元购买`}
              </Button>
            </Footer>
          </>
        ) : null}
      </ModalBottom>
      <CardPackPayment
        ref={payment}
        onPaymentSuccess={finish}
        onPaymentFailed={(isTold) => fail('支付失败', isTold)}
        onPaymentCancel={() => fail('支付取消')}
      />
    </Page>
  )
}
