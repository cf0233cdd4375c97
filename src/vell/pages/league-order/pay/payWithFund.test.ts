import { Apis } from '@/services/apis'
import { sendThrough } from '@/services/request/endpoint'
import { RequestFailure } from '@/services/request/failure'
import { payWithFund } from './payWithFund'

const lost = new RequestFailure('请求超时')
const refusal = new RequestFailure('该笔资金已被使用', 400, null, { status: 200, headers: {}, data: {} })
const fund = { billPayFlowId: 7, payAmount: 500 }

test.each([
  ['lost, and the money is gone', lost, [{ billPayFlowId: '8' }], 'paid'],
  ['lost, and the money is still there', lost, [{ billPayFlowId: '7' }], '请求超时'],
  ['lost, and so is what is offered', lost, undefined, '请求超时'],
  ['a refusal', refusal, [], '该笔资金已被使用'],
])('when the answer is %s', async (_, failure, orderAvailablePaymentList, expected) => {
  sendThrough(async (url) => {
    if (url === Apis.leagueOrder.payUseFunds.url) throw failure
    return { orderAvailablePaymentList }
  })
  const outcome = await payWithFund(1, fund).then(
    () => 'paid',
    ({ message }: Error) => message,
  )
  expect(outcome).toBe(expected)
})
