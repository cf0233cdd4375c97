import { Apis } from '@/services/apis'
import { paymentSchemes } from '../businessRecord'
import { on } from '../endpoints'
import { customers } from '../seed/customers'

/** Only who has always paid may pay later. */
const schemesFor = (rating: string) =>
  Object.entries(paymentSchemes)
    .slice(0, 'AB'.includes(rating) ? undefined : 2)
    .map(([settlementPaymentType, settlementPaymentTypeDesc]) => ({
      settlementPaymentType,
      settlementPaymentTypeDesc,
    }))

const exemptions = {
  1: '按实际运费收取，无减免。',
  2: '租期满六个月免进场运费，满三个月减半。',
  5: '租期满两个月免双程运费。',
}

on(Apis.customer.getCreditLevelTerms, (call) => {
  const { creditRating } = call.record(customers)
  return {
    settlementClause: {
      settlementPaymentTypes: schemesFor(creditRating),
      payDaysList: creditRating === 'A' ? [10, 15, 30] : [5, 10],
      reconciliationDay: 25,
      payRatio: creditRating === 'A' ? 80 : 100,
    },
    logisticsFeeClause: { clause: '运费按装车次数计算，由承租方承担；客户自提不收运费。' },
    logisticsExemptionRuleClause: Object.entries(exemptions).map(([rule, clause]) => ({
      logisticsExemptionRule: Number(rule),
      clause,
    })),
  }
})
