import { LinearGradient } from 'expo-linear-gradient'
import { useEffect } from 'react'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { IconTakeOrder } from '@/kit/icons/IconTakeOrder'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { push } from '@/services/context'
import { Farm } from '@/services/farm'
import { useStore } from '@/services/store'
import { merchantStore } from '@/services/stores/merchantStore'

const switchedOn = 2

const plant = (point: string, method: string, params: object) =>
  Farm.plant({ key: `vell_app_lead_detail_take_order_${point}`, method, params })

/** Leads to the assistant that takes leads by itself, for the merchants who are offered it. */
export function TakeOrderEntry({ style }: { style?: StylePart }) {
  const takeOrder = useStore().state.merchant?.takeOrderStatusVO
  const offered = takeOrder?.gray === true ? takeOrder : undefined
  useEffect(() => void merchantStore.loadTakeOrder(), [])
  useEffect(() => {
    if (offered) plant('sw', 'view', offered)
  }, [offered])
  if (!offered) return null

  const open = () => {
    plant('ck', 'click', offered)
    void push('/single-webview', { uri: '/v2/pages/merchant/acceptor-setting' })
  }
  const urge =
    offered.takeOrderStatus !== switchedOn ? '去开通' : offered.amountInsufficient ? '去充值' : undefined
  return (
    <View style={style}>
      <Button type="flat" hitSlop={4} style="width-40" onPress={open}>
        <View style="items-center">
          <IconTakeOrder width={20} height={20} style={css('text-primary')} />
          <Text style="text-10 line-height-14">Tamsel</Text>
        </View>
        {urge ? (
          <LinearGradient
            colors={['#FA3B29', '#FA6F1E']}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            style={css('absolute ph-3 rounded-7 rounded-bottom-left-0 top--4 right--10')}
          >
            <Text style={css('text-white text-700', { fontSize: 8, lineHeight: 12 })}>{urge}</Text>
          </LinearGradient>
        ) : null}
      </Button>
    </View>
  )
}
