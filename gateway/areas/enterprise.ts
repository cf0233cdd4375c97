import { Apis } from '@/services/apis'
import type { EnterpriseRecord } from '@/services/apis/types'
import { enterpriseRecord } from '../business/people/customerRecord'
import { foundMerchant } from '../business/shop/foundMerchant'
import { on, type Call } from '../endpoints'
import { Refusal } from '../refusal'
import { companies } from '../records/companies'
import { enterprises } from '../records/customers'

const isNamed =
  (call: Call<'name'>) =>
  ({ name }: { name: string }) =>
    name.includes(call.text('name'))

on(Apis.enterprise.pageByLocalName, (call) =>
  call.page(call.list(enterprises).filter(isNamed(call)).map(enterpriseRecord)),
)

on(Apis.enterprise.pageByRemoteName, (call) =>
  call.page(
    call
      .list(companies)
      .filter(isNamed(call))
      .map(({ name, legalPerson, creditCode }): EnterpriseRecord => ({
        name,
        operName: legalPerson,
        creditNo: creditCode,
      })),
  ),
)

/** Each company is kept once: who adds it again gets the record that is there. */
on(Apis.enterprise.add, (call) => {
  const name = call.need('name')
  const creditCode = call.need('unifiedSocialCreditCode').toUpperCase()
  const legalPerson = call.text('legalPerson')
  const known = call.list(enterprises).find((own) => own.name === name || own.creditCode === creditCode)
  if (known && (known.name !== name || known.creditCode !== creditCode)) {
    throw new Refusal(400, `${known.name}（${known.creditCode}）已登记，请核对公司名与统一社会信用代码`)
  }
  const merchant = foundMerchant(call.account, name)
  return enterpriseRecord(
    known ??
      enterprises.add({
        merchantId: merchant.id,
        name,
        creditCode,
        legalPerson,
        authStatus: 1,
        taxpayerKind: 1,
        place: merchant.place,
      }),
  )
})
