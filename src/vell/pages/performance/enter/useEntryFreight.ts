import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { RefObject } from 'react'
import type { SchemaFormHandle } from '@/kit/form/types'
import { Apis } from '@/services/apis'
import type { EnterFreightReply, MerchantRule } from '@/services/apis/types'
import { LOGISTICS_METHODS } from '@/services/constants'
import { listOf } from '@/services/listOf'
import { showFailure } from '@/services/overlays'
import { useStore } from '@/services/store'
import { isWholeOrder } from './entry'
import type { Entry, EntryValues } from './entry'

const { PLATFORM, MERCHANT } = LOGISTICS_METHODS

type Options = {
  entry: Entry
  form: RefObject<SchemaFormHandle<EntryValues> | null>
  method?: number
  /** When the machines are expected, once that was picked. */
  time?: string
  /** Until a time is picked the freight is asked for this one, if there is one. */
  earliest?: string
  merchant?: MerchantRule | null
  /** The field starts with the freight that was typed before the user went back to the first step. */
  isKept: boolean
}

/** What the customer pays for moving the machines: the settings of its field, as way, time and rules change. */
export function useEntryFreight({ entry, form, method, time, earliest, merchant, isKept }: Options) {
  const { userExtra } = useStore().state
  const [answer, setAnswer] = useState<EnterFreightReply | null>()
  const latestCall = useRef(0)
  const isCarried = method === PLATFORM.value

  const ask = async (query: { nonRealCalc?: boolean; preEntryTime?: string; outboundInfos?: unknown }) => {
    const call = ++latestCall.current
    const settle = (reply?: EnterFreightReply | null) => {
      if (call === latestCall.current) setAnswer(reply)
    }
    const asked = Apis.enter.freightPriceCalc({
      customerOrderId: entry.customerOrderId,
      deliveryAddress: entry.projectAddr,
      deviceList: listOf(entry.devices),
      storeId: userExtra?.storeId,
      merchantId: userExtra?.merchantId,
      nonRealCalc: true,
      ...query,
    })
    asked.then(settle, () => settle())
    return asked
  }

  // An entry with just the machines of its order costs the freight that was agreed with the order.
  const isAgreed = answer?.orderSameFlag === true && entry.logisticsMethods === PLATFORM.value
  const agreed = isAgreed && isCarried ? (answer.freight ?? undefined) : undefined
  useEffect(() => {
    if (agreed !== undefined) form.current?.setFieldsValue({ logisticsAmount: agreed })
  }, [agreed, form])

  const fillFromOrder = async () => {
    // What was typed stays.
    const isEmpty = () => {
      const [values] = form.current?.getFieldsValue() ?? []
      return values?.logisticsMethods === MERCHANT.value && !values.logisticsAmount
    }
    if (!isWholeOrder(entry) || !isEmpty()) return
    const reply = await Apis.performance.enter.getOrderFreight({ orderId: entry.customerOrderId })
    if (isEmpty()) form.current?.setFieldsValue({ logisticsAmount: reply?.freight })
  }

  /** Asks for what was agreed with the order, as far as it is not known. */
  const askAgreed = () => {
    // A failure is not shown: the freight field then asks itself, and shows what fails.
    if (!answer) ask({}).catch(() => undefined)
    fillFromOrder().catch(showFailure)
  }
  const begin = useEffectEvent(askAgreed)
  useEffect(() => begin(), [])

  const settings = {
    merchantRuleConfig: { standardFreightCost: isCarried && merchant?.standardFreightCost === true },
    inputOnly: method === MERCHANT.value,
    auto: isCarried && !isKept,
    disabled: agreed !== undefined,
    entryDate: time && `${time}:00`,
    helpText:
      answer && !answer.orderSameFlag ? '进场设备、台量与合同约定不一致，运费以当前结果为准' : undefined,
    request: (outboundInfos?: unknown) =>
      ask({ nonRealCalc: false, preEntryTime: time ? `${time}:00` : earliest, outboundInfos }),
  }
  return { settings, askAgreed }
}
