import type { Amount, BusinessRecord, Id } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { isLocked } from './buttons'
import type { Facts } from './rules'
import type { Values } from './values'

type Key = Id | Amount | null | undefined

/** Adds the option stored in the record, if the form still holds it and the server no longer offers it. */
function offering<Row>(
  rows: readonly Row[] | null | undefined,
  own: Row,
  held: Key,
  keyOf: (row: Row) => Key,
) {
  const offers = listOf(rows as Row[] | null | undefined)
  const isAgreed = isSameId(keyOf(own), held)
  return isAgreed && !offers.some((row) => isSameId(keyOf(row), held)) ? [...offers, own] : offers
}

/**
 * An option agreed earlier stays on offer as long as the form holds it, so that only the user changes it. Who signs for
 * the customer must be his to name still, unless nothing is sent any more.
 */
export function withStored(facts: Facts, record: BusinessRecord, values: Values): Facts {
  const { sign, settlementTerm } = record
  const { customerSubjects, merchantSubjects, taxRates, terms } = facts
  const { settlementPaymentType, settlementPaymentTypeDesc, payDays, taxRate, logisticsExemptionRule } =
    settlementTerm ?? {}
  const clause = terms?.settlementClause
  // Another signing subject has terms of its own.
  const isSigner = isSameId(sign?.customerSignSubjectId ?? '', values.customerSignSubjectId ?? '')
  // The server lists tax rates by the merchant's subject: if that is gone, only the agreed rate is left.
  const rates = offering(taxRates, taxRate!, values.taxRate, (rate) => rate)
  return {
    ...facts,
    ...(customerSubjects &&
      isLocked(record) && {
        customerSubjects: offering(
          customerSubjects,
          { id: sign?.customerSignSubjectId, name: sign?.customerSignSubjectName },
          values.customerSignSubjectId,
          ({ id }) => id,
        ),
      }),
    ...(merchantSubjects && {
      merchantSubjects: offering(
        merchantSubjects,
        { id: sign?.storeSignSubjectId, name: sign?.storeSignSubjectName },
        values.storeSignSubjectId,
        ({ id }) => id,
      ),
    }),
    ...((taxRates || rates.length > 0) && { taxRates: rates }),
    ...(terms &&
      isSigner && {
        terms: {
          ...terms,
          settlementClause: {
            ...clause,
            settlementPaymentTypes: offering(
              clause?.settlementPaymentTypes,
              { settlementPaymentType, settlementPaymentTypeDesc },
              values.settlementPaymentType,
              (scheme) => scheme.settlementPaymentType,
            ),
            payDaysList: offering(clause?.payDaysList, payDays!, values.payDays, (days) => days),
          },
          logisticsExemptionRuleClause: offering(
            terms.logisticsExemptionRuleClause,
            { logisticsExemptionRule },
            values.logisticsExemptionRule,
            (plan) => plan.logisticsExemptionRule,
          ),
        },
      }),
  }
}
