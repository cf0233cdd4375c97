import type { CustomerRecord } from '@/services/apis/types'
import { memberOf } from './memberOf'
import { accounts } from './seed/accounts'
import { enterprises, type Customer } from './seed/customers'
import { dictionaryName } from './seed/dictionaries'
import { listOf } from '@/services/listOf'

const excavatorTypes: Record<string, string> = {
  EXCAVATOR_PERSON: '个人客户',
  EXCAVATOR_GENERAL_ENTERPRISE: '企业客户',
  EXCAVATOR_STATE_ENTERPRISE: '国央企客户',
}

/** A customer as the app gets it. */
export function customerRecord(customer: Customer): CustomerRecord {
  const { verified, salesId, enterpriseIds, place, merchantId, customerType, customerSource, ...own } =
    customer
  const companies = listOf(enterpriseIds.map((id) => enterprises.find(id)))
  return {
    ...own,
    customerType,
    customerTypeDesc:
      memberOf(excavatorTypes, customerType) ?? dictionaryName('FRANCHISING_CUSTOMER_TYPE', customerType),
    customerSource,
    customerSourceDesc: dictionaryName('FRANCHISING_CUSTOMER_SOURCE', customerSource),
    authStatus: verified ? 'VERIFIED' : 'UNVERIFIED',
    authStatusDesc: verified ? '已认证' : '未认证',
    contactAddress: place,
    salesBdId: salesId,
    salesBdName: accounts.find(salesId)?.name,
    enterpriseList: companies.map(({ id, name, creditCode, legalPerson }) => ({
      id,
      name,
      legalPerson,
      unifiedSocialCreditCode: creditCode,
    })),
    enterpriseSubjects: companies.map(({ name, authStatus }) => ({ enterpriseName: name, authStatus })),
  }
}
