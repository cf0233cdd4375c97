import { Apis } from '@/services/apis'
import type { CreditRatingTerms } from '@/services/apis/types'
import { exemptionBy, wayOfPaying } from '../business/orders/terms'
import { on } from '../endpoints'
import { memberOf } from '../memberOf'
import { customers } from '../records/customers'

const prepaid = ['FULL_PREPAY', 'SEGMENT_PREPAY']
const later = ['TURN_UP_BEFORE_PAY', 'PAY_IN_END', 'REPAY_ON_TIME']

/** Only customers of the grades A and B may pay later. */
const schemesFor = (rating: string) =>
  ('AB'.includes(rating) ? [...prepaid, ...later] : prepaid).map((settlementPaymentType) => ({
    settlementPaymentType,
    settlementPaymentTypeDesc: wayOfPaying({ settlementPaymentType })?.text,
  }))

/** The exemptions that stores offer. */
const offered = [1, 2, 5]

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
    logisticsExemptionRuleClause: offered.map((logisticsExemptionRule) => ({
      logisticsExemptionRule,
      clause: exemptionBy(logisticsExemptionRule)?.clause,
    })),
  }
})

const cautious = {
  contractSigningRule: '须由店长审批后签约，合同原件签回后方可进场。',
  settlementRule: '仅支持预付租金，不可月结。',
  billNotSignedBackLimit: '有1份账单未签回时，不可新签合同。',
  latePaymentRule: '逾期1天即停止发车，逾期7天启动退场。',
  otherRule: '建议要求法人提供个人担保。',
}

/** The rules that the app shows for a customer's grade. */
const riskRules: Record<string, CreditRatingTerms> = {
  A: {
    contractSigningRule: '可电子签约，签约后即可进场。',
    settlementRule: '支持月结，账期最长30天。',
    latePaymentRule: '逾期15天后停止新增设备进场。',
  },
  B: {
    contractSigningRule: '可电子签约，签约后即可进场。',
    settlementRule: '支持月结，账期最长10天。',
    billNotSignedBackLimit: '有3份账单未签回时，不可新签合同。',
    latePaymentRule: '逾期7天后停止新增设备进场。',
  },
  C: { ...cautious, contractSigningRule: '合同签回后方可进场。', otherRule: '' },
  D: cautious,
  R: { ...cautious, contractSigningRule: '失信客户，原则上不予签约，特殊情况须由总部审批。' },
}

on(Apis.customer.getRiskRule, (call) => memberOf(riskRules, call.need('creditRating')) ?? {})
