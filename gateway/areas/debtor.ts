import { Apis } from '@/services/apis'
import type { CollectionObject } from '@/services/apis/types'
import { isPhone } from '../business/people/isPhone'
import { actingFor } from '../business/orders/orderParties'
import { on, onCreate, type Call } from '../endpoints'
import { Refusal } from '../refusal'
import { customers } from '../records/customers'
import { debtors, type Debtor } from '../records/debtors'
import { dictionary, dictionaryName } from '../records/dictionaries'

const JOBS = 'TOLMERE_VISIT_PURPOSE_COLLECTION_OBJECT_JOB'

const debtorRecord = ({ merchantId, ...debtor }: Debtor): CollectionObject => ({
  ...debtor,
  jobDesc: dictionaryName(JOBS, debtor.job),
  signatoryFlag: actingFor(customers.get(debtor.customerId)).some(({ phone }) => phone === debtor.phone),
})

on(Apis.customer.getCollectionObjectList, (call) => {
  const { id } = call.record(customers)
  return call
    .list(debtors)
    .filter(({ customerId }) => customerId === id)
    .map((debtor) => debtorRecord(debtor))
})

/** What the form sends, held to what a call to this person needs. */
function written(call: Call<'job' | 'jobOther' | 'name' | 'phone'>) {
  const phone = call.need('phone')
  const job = call.need('job')
  if (!isPhone(phone)) throw new Refusal(400, '请输入正确手机号')
  if (!dictionary(JOBS).some(({ code }) => code === job)) throw new Refusal(400, '职位不存在')
  return { name: call.need('name'), phone, job, jobOther: job === '99' ? call.need('jobOther') : '' }
}

onCreate(Apis.customer.addCollectionObject, (call) => {
  const customer = call.record(customers, 'customerId')
  debtors.add({ ...written(call), merchantId: call.merchant.id, customerId: customer.id })
  return null
})

on(Apis.customer.editCollectionObject, (call) => {
  debtors.update(call.record(debtors), written(call))
  return null
})
