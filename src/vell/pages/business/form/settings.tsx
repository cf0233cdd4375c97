import { SettlementTerms } from '@/components/business/order/SettlementTerms'
import { css } from '@/kit/css'
import type { BareValue, SchemaFormHandle } from '@/kit/form/types'
import { IconHelpCircle } from '@/kit/icons/IconHelpCircle'
import { Popup } from '@/kit/overlays/Popup'
import type { Source } from '@/kit/ListStatus'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { FreightReply } from '@/services/apis/types'
import { constants, LOGISTICS_METHODS } from '@/services/constants'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import type { InquiryName } from './inquiries'
import { hasFixedRate, MERCHANT, PLATFORM, SELF, subjectOf } from './rules'
import type { Facts } from './rules'
import type { Values } from './values'

type Settings = Parameters<SchemaFormHandle<Values>['setFieldsConfig']>[0]

const methods = Object.values(LOGISTICS_METHODS)

const VERIFIED = 2

const freightRules: Record<number, ((fee: BareValue) => unknown)[]> = {
  [PLATFORM]: [(fee) => numberOf(fee) > 0 || '物流费用要大于0'],
  [MERCHANT]: [(fee) => Number(fee) >= 0 || '物流费用要大于等于0'],
}

const exemptionName = (rule: unknown) =>
  Object.entries(constants.business.logisticsExemptionRuleDesc).find(([code]) => code === String(rule))?.[1]

const freightLabel = '预计对客运费（元）'

const FreightLabel = ({ clause }: { clause?: string | null }) => (
  <View style="row items-center">
    <Text style="text-14">{freightLabel}</Text>
    {clause ? (
      <Popup target={<IconHelpCircle width={16} height={16} style={css('text-3')} />}>{clause}</Popup>
    ) : null}
  </View>
)

type Questions = {
  askFreight: (addresses?: unknown) => Promise<FreightReply | null>
  sourceOf: (name: InquiryName) => Source
}

/** How the fields look by what they hold and what the server has told. */
export function settingsOf(values: Values, facts: Facts, { askFreight, sourceOf }: Questions): Settings {
  const { devices, projectId, entryDate, logisticsMethods, logisticsExemptionRule } = values
  const { terms, customerSubjects, merchantSubjects, refit, canFetch } = facts
  const customer = subjectOf(customerSubjects, values.customerSignSubjectId)
  const merchant = subjectOf(merchantSubjects, values.storeSignSubjectId)
  const exemptions = listOf(terms?.logisticsExemptionRuleClause)
  return {
    devices: { projectId },
    logisticsMethods: {
      visible: () => canFetch === true,
      options: canFetch ? methods : methods.filter(({ value }) => value !== SELF),
    },
    logisticFee: {
      entryDate,
      devices,
      projectId,
      request: askFreight,
      label: freightLabel,
      renderLabel: <FreightLabel clause={terms?.logisticsFeeClause?.clause} />,
      disabled: logisticsMethods === SELF,
      inputOnly: logisticsMethods === MERCHANT,
      rules: freightRules[numberOf(logisticsMethods)] ?? [],
    },
    customerSignSubjectId: {
      options: customerSubjects ?? [],
      source: sourceOf('customerSubjects'),
      errorText: customer && numberOf(customer.authStatusEnum) !== VERIFIED ? customer.authNotice : '',
    },
    storeSignSubjectId: { options: merchantSubjects ?? [] },
    settlementPaymentType: {
      options: listOf(terms?.settlementClause?.settlementPaymentTypes),
      source: sourceOf('terms'),
    },
    payDays: {
      source: sourceOf('terms'),
      options: listOf(terms?.settlementClause?.payDaysList).map((days) => ({ label: days, value: days })),
    },
    terms: {
      children: (
        <View style="gap-8">
          <Text style="text-14">条款说明</Text>
          <SettlementTerms forBusiness data={values} />
        </View>
      ),
    },
    taxRate: {
      options: listOf(facts.taxRates).map((rate) => ({ label: `${rate}%`, value: rate })),
      disabled: hasFixedRate(merchant),
    },
    modifyPrice: { rightDefaultText: refit?.summary, tip: refit?.tip, source: sourceOf('refit') },
    logisticsExemptionRule: {
      source: sourceOf('terms'),
      options: exemptions.map(({ logisticsExemptionRule: rule }) => ({
        label: exemptionName(rule),
        value: rule,
      })),
      helpText: exemptions.find((plan) => isSameId(plan.logisticsExemptionRule, logisticsExemptionRule))
        ?.clause,
    },
  } as Settings
}
