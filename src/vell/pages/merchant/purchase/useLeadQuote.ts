import { useEffect, useEffectEvent } from 'react'
import { Apis } from '@/services/apis'
import type { HeldId } from '@/services/apis/types'
import { contentOf } from '@/services/contentOf'
import { isRefused } from '@/services/request/failure'
import { useQuote } from '../cashier/useQuote'
import { tellTaken } from '../lead/parts/tellTaken'
import { getConditionParams, recommendedOf } from './quoteTexts'
import type { QuotedLead, Selection } from './quoteTexts'

export type LeadOffer = { leadsInfoId: HeldId; leadsInfoRelationId: HeldId }

/**
 * The price of a lead, given once `prepare` is done too. A new choice takes effect when its price has come: until then
 * the old choice and price stay.
 */
export function useLeadQuote(offer: LeadOffer, prepare: () => Promise<void>) {
  const { quoted, ask, forget } = useQuote<QuotedLead & { offer: LeadOffer }>()

  const price = (selection: Selection, recommend: boolean) =>
    ask(async () => {
      const params = { ...offer, ...getConditionParams(selection), recommend }
      const asking = Apis.merchant.lead.paymentConfirm(params).catch((error: unknown) => {
        if (isRefused(error)) tellTaken()
        throw error
      })
      const [reply] = await Promise.all([asking, prepare()])
      const quote = reply ?? {}
      return {
        offer,
        quote,
        selection: recommend ? recommendedOf(quote) : selection,
        isRecommended: recommend,
      }
    })

  const priceAgain = useEffectEvent(() => {
    if (quoted && contentOf(quoted.offer) !== contentOf(offer)) void price(quoted.selection, false)
  })
  const { leadsInfoId, leadsInfoRelationId } = offer
  useEffect(() => priceAgain(), [leadsInfoId, leadsInfoRelationId])

  return {
    quoted,
    open: () => price({}, true),
    choose: (selection: Selection) => void price(selection, false),
    forget,
  }
}
