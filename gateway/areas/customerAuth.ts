import dayjs from 'dayjs'
import { Apis } from '@/services/apis'
import type { AuthorityLetter, FileRecord } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { writeAuthority } from '../business/orders/authorityPaper'
import { on, onCreate, type Call } from '../endpoints'
import { signedLink, storeDocument } from '../platform/storage'
import { Refusal } from '../refusal'
import { authorityLetters, lastDay } from '../records/authorityLetters'
import { customers, enterprises } from '../records/customers'
import { projects } from '../records/projects'
import { DAY } from '../time'

/** What both calls send: who signs for which company, where and how long. */
function sentLetter(call: Call<keyof AuthorityLetter>) {
  const customer = call.record(customers, 'merchantCustomerId', '客户不存在或已删除')
  const enterprise = call.record(enterprises, 'enterpriseId', '授权企业不存在')
  const months = Number(call.need('authorityLetterExpType'))
  if (months !== 6 && months !== 12) throw new Refusal(400, '请选择授权时效')
  const isForAll = call.need('authorizeType') === '1'
  const sites = isForAll ? [] : listOf(call.texts('projectIds').map((id) => call.find(projects, id)))
  if (!isForAll && !sites.length) throw new Refusal(400, '请添加指定工程')
  return { customer, enterprise, months, sites }
}

on(Apis.customer.downloadAuthorizationLetter, (call) => {
  const { customer, enterprise, months, sites } = sentLetter(call)
  const letter = writeAuthority({
    store: call.merchant.name,
    enterprise: enterprise.name,
    creditCode: enterprise.creditCode,
    employee: customer.name,
    idCardNo: customer.idCardNo,
    phone: customer.phone,
    department: call.need('department'),
    position: call.need('position'),
    sites: sites.map(({ name }) => name),
    months,
  })
  return call.address(signedLink(storeDocument(`授权委托书-${customer.name}.pdf`, letter)))
})

/** The platform's reviewers are quick here: a signed letter counts at once. */
onCreate(Apis.customer.uploadAuthorizationLetter, (call) => {
  const { customer, enterprise, months, sites } = sentLetter(call)
  const start = call.need('effectiveDate').slice(0, 10)
  if (!dayjs(start, DAY).isValid()) throw new Refusal(400, '请选择生效开始日期')
  const files = listOf(call.data.authorityLetterFiles as FileRecord[])
  if (!files.length) throw new Refusal(400, '请上传签署文件')
  authorityLetters.add({
    merchantId: call.merchant.id,
    customerId: customer.id,
    enterpriseId: enterprise.id,
    projectIds: sites.length ? sites.map(({ id }) => id) : undefined,
    start,
    end: lastDay(start, months),
    files: files.map(({ url, fileName, extension }) => ({ url, fileName, extension })),
  })
  enterprises.update(enterprise, { authStatus: 2 })
  return null
})
