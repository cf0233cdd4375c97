/*
 * Gives each of the two merchants two signing companies, one per taxpayer kind, both named after
 * the merchant itself.
 */
import { Collection, ofMerchant, type Key } from '../store'
import { EXCAVATOR_MERCHANT, merchants, STORE_MERCHANT } from './merchants'

/** 1 general taxpayer, 2 small-scale taxpayer */
export type TaxpayerKind = 1 | 2

export const taxpayerKinds: Record<TaxpayerKind, string> = { 1: '一般纳税人', 2: '小规模纳税人' }

/** A company in whose name a merchant signs. */
export type MerchantSubject = { id: Key; merchantId: Key; name: string; taxpayerKind: TaxpayerKind }

export const merchantSubjects = new Collection<MerchantSubject>(37001, ofMerchant, () =>
  [STORE_MERCHANT, EXCAVATOR_MERCHANT].flatMap((merchantId): Omit<MerchantSubject, 'id'>[] => {
    const { name } = merchants.get(merchantId)
    // The optional group also drops the trade word, so 湖北楚工挖掘机租赁有限公司 becomes 湖北楚工设备服务部. A name
    // with another ending would stay unchanged and appear twice.
    return [
      { merchantId, name, taxpayerKind: 1 },
      { merchantId, name: name.replace(/(设备|挖机|挖掘机)?租赁有限公司$/, '设备服务部'), taxpayerKind: 2 },
    ]
  }),
)
