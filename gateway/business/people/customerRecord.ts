import type { CustomerRecord, EnterpriseRecord, Tag } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { memberOf } from '../../memberOf'
import { accounts } from '../../records/accounts'
import { enterprises, type Customer, type Enterprise } from '../../records/customers'
import { dictionaryName } from '../../records/dictionaries'
import { daysAgo } from '../../time'
import { dishonesty } from './dishonest'
import { signSubjectsOf } from '../orders/signSubjects'

const excavatorTypes: Record<string, string> = {
  EXCAVATOR_PERSON: '个人客户',
  EXCAVATOR_GENERAL_ENTERPRISE: '企业客户',
  EXCAVATOR_STATE_ENTERPRISE: '国央企客户',
}

/** What the platform has noticed of a customer. */
const tagsOf = ({ generalContractor, createTime }: Customer): Tag[] => [
  ...(generalContractor ? [{ tagId: 'T1', tagCode: 'CONTRACTOR', tagName: '总包', tagColor: 'blue' }] : []),
  ...(createTime > daysAgo(30)
    ? [{ tagId: 'T2', tagCode: 'NEW', tagName: '新客户', tagColor: 'green' }]
    : []),
]

/** A company as the app gets it. */
export const enterpriseRecord = ({ id, name, creditCode, legalPerson }: Enterprise): EnterpriseRecord => ({
  id,
  name,
  legalPerson,
  unifiedSocialCreditCode: creditCode,
})

/** A customer as the app gets it. */
export function customerRecord(customer: Customer): CustomerRecord {
  const { verified, salesId, enterpriseIds, place, merchantId, customerType, customerSource, ...rest } =
    customer
  const { licences, card, formerSales, ...own } = rest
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
    platformSalesBdMaintain: customerSource === 'PLATFORM',
    sourceType: customerSource === 'OLD_CUSTOMER' ? 3 : 1,
    tags: tagsOf(customer),
    merchantCustomerFileVOList: [
      ...(card?.front ? [{ ...card.front, type: 'FRONT' }] : []),
      ...(card?.back ? [{ ...card.back, type: 'BACK' }] : []),
    ],
    ...dishonesty(customer.idCardNo),
    enterpriseList: companies.map((company) => ({
      ...enterpriseRecord(company),
      customerPictureFile: licences?.[company.id],
    })),
    enterpriseSubjects: companies.map(({ name, authStatus }) => ({ enterpriseName: name, authStatus })),
    customerSignSubjectVO: signSubjectsOf(customer),
  }
}
