import { useState } from 'react'
import { refitSummary } from '@/components/business/opportunity/refitSummary'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Title } from '@/kit/Title'
import { Apis } from '@/services/apis'
import type { HeldId, RefitConfig, RefitType } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { asSent, priceless, withPrice } from './prices'
import { PriceRow } from './PriceRow'

type Query = { businessId?: HeldId; orderId?: HeldId }

async function loadPrices({ businessId, orderId }: Query): Promise<RefitConfig | null> {
  if (!orderId) return Apis.business.queryBusinessModifyConfig({ id: businessId })
  return { refitStopperVOList: await Apis.business.queryOrderDetailConfig({ orderId }), edit: false }
}

/** What refitting machines costs in a deal. A deal that is not saved yet gets its prices from its form. */
export default function ModifyPrice({ navigation, route }: ScreenProps<'/business/modify/price'>) {
  const { businessId, orderId, canEdit, pendingPrices } = route.params ?? {}
  const { data, phase, refresh } = useRequest(loadPrices, { query: { businessId, orderId } })
  const [changed, setChanged] = useState<RefitType[]>()
  const types = changed ?? listOf(pendingPrices ?? data?.refitStopperVOList)
  const isEditable = canEdit === true && data?.edit === true

  const keep = async () => {
    const prices = asSent(types)
    if (businessId) await Apis.business.saveModifyPriceConfig({ deviceItemRefits: prices, id: businessId })
    else eventEmitter.emit('modify:price:data', prices)
    eventEmitter.emit('change:rightText', { text: refitSummary(prices) })
  }
  const { submit } = useSubmit(keep, {
    validate() {
      const item = priceless(types)
      return item && `请正确填写${item.refitItemFullName ?? '单价'}`
    },
    success: '保存成功',
    onDone: () => navigation.goBack(),
  })

  return (
    <Page>
      <Header />
      {data && types.length ? (
        <ScrollArea style="flex-1">
          {types.map(({ refitTypeName, refitList }, index) => (
            <Card key={index}>
              <Title role="heading" style="pb-12">
                {refitTypeName}
              </Title>
              {listOf(refitList).map((item, row) => (
                <PriceRow
                  key={item.refitItemCode ?? row}
                  item={item}
                  disabled={!isEditable}
                  onChange={(price) => setChanged(withPrice(types, item, price))}
                />
              ))}
            </Card>
          ))}
        </ScrollArea>
      ) : (
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      )}
      {isEditable && types.length ? (
        <Footer>
          <Button size="xxl" onPress={() => submit()}>
            保存
          </Button>
        </Footer>
      ) : null}
    </Page>
  )
}
