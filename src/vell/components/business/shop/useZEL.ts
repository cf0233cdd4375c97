import { Apis } from '@/services/apis'
import type { Id, LeadDetailRecord, MarketLead } from '@/services/apis/types'
import { Farm } from '@/services/farm'
import { numberOf } from '@/services/numberOf'
import { leadDetails } from './leadDetails'
import { SCENE } from './scenes'
import type { LeadScene } from './scenes'

export { SCENE }

const { paymentConfirm, purchase } = Apis.merchant.lead

async function buy(leadsInfoId?: Id | null, leadsInfoRelationId?: Id | null) {
  const ids = { leadsInfoId, leadsInfoRelationId }
  const reply = await paymentConfirm(ids)
  const { combinationPayInfoMap, ...confirmed } = reply?.paymentConfirm ?? {}
  if (numberOf(confirmed.paymentAmount) > 0) return false
  const nothingToPay = [{ paymentAmount: 0, paymentChannel: null, paymentMethod: 'ACCOUNT' }]
  await purchase({ ...ids, ...confirmed, payInfos: combinationPayInfoMap?.ACCOUNT ?? nothingToPay })
  return true
}

const running = new Map<string, Promise<boolean>>()

/**
 * Buys a lead that costs nothing, once however often it is pressed; a failure is the caller's to show. False: it has got
 * a price meanwhile, and nothing is bought.
 */
function handlePurchase(leadsInfoId?: Id | null, leadsInfoRelationId?: Id | null) {
  const lead = `${leadsInfoId}/${leadsInfoRelationId}`
  const purchased =
    running.get(lead) ?? buy(leadsInfoId, leadsInfoRelationId).finally(() => running.delete(lead))
  running.set(lead, purchased)
  return purchased
}

/** The customer's phone number must not reach the analytics. */
const withoutCustomer = (params?: object | null) => {
  const { consumerPhone: _, ...rest } = { ...params } as LeadDetailRecord
  return rest
}

/** The analytics know the buttons of the home page by other names than those of the other screens. */
const buttonPoint = (scene: LeadScene, button: 'payment' | 'call', isDisabled?: boolean | null) => {
  const isHome = scene === SCENE.HOME_LEAD_LIST
  const name = isHome && button === 'payment' && !isDisabled ? 'pay' : button
  return `${isHome ? 'card_' : ''}${name}${isDisabled ? '_disable' : ''}_ck`
}

/** What holds for one lead wherever it is shown: its rules, its free purchase and its tracking points. */
export function useZEL(leadId: Id | null | undefined, scene: LeadScene, isBoughtRecord = false) {
  const plant = (key: string, method: string, params?: object | null) =>
    Farm.plant({ key, method, params: { leadsInfoId: leadId, ...withoutCustomer(params) } })
  const plantHere = (point: string, method: string, params?: object | null) =>
    plant(`vell_app_${scene.key}_${point}`, method, params)

  return {
    extractLeadDetails: (lead?: MarketLead | null) => leadDetails(lead ?? {}, isBoughtRecord),
    handlePurchase,
    report: () => ({
      exposure: (params?: object) => plantHere('card_sw', 'view', params),
      cardClick: (params?: object) => plantHere('card_ck', 'click', params),
      payClick: (isDisabled?: boolean | null, params?: object) =>
        plantHere(buttonPoint(scene, 'payment', isDisabled), 'click', params),
      callClick: (isDisabled?: boolean | null, params?: object) =>
        plantHere(buttonPoint(scene, 'call', isDisabled), 'click', params),
      exposureDetail: (from?: string) => plant('vell_app_lead_detail_sw', 'view', { from }),
    }),
  }
}
