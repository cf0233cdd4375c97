import type { SchemaFormHandle } from '@/kit/form/types'
import { Apis } from '@/services/apis'
import { createRules } from './createRules'
import type { Values } from './values'

const owner = { merchantId: 1, storeId: 2 }
const subjects = { enterpriseSubjectList: [{ id: 'E1' }], personalSubjectList: [{ id: 'P1' }] }

beforeEach(() => {
  jest.useFakeTimers()
  jest.restoreAllMocks()
  jest.spyOn(Apis.customer, 'get').mockResolvedValue({ contactAddress: { fullAddress: '客户地址' } })
  jest.spyOn(Apis.customer, 'getCustomerSignSubject').mockResolvedValue(subjects)
  jest.spyOn(Apis.customer, 'getCreditLevelTerms').mockResolvedValue({})
  jest.spyOn(Apis.business, 'getDeviceInventory').mockResolvedValue([])
  jest.spyOn(Apis.business, 'getSpuStdPrice').mockResolvedValue({ taxFloorMonthPrice: 5 })
})
afterEach(() => jest.useRealTimers())

/** A form that is open, and somebody who types into it. */
function open(values: Values) {
  let held = values
  const settings: Record<string, unknown> = {}
  const form = {
    getFieldsValue: () => [held],
    setFieldsValue: (given: Values) => void (held = { ...held, ...given }),
    resetFields: () => void (held = { logisticsMethods: 1 }),
    setFieldsConfig: (given: object) => void Object.assign(settings, given),
  } as unknown as SchemaFormHandle<Values>
  const rules = createRules(owner, { record: {}, facts: {}, values })
  rules.start(form)
  const type = (change: Values) => {
    held = { ...held, ...change }
    rules.change(Object.keys(change)[0] as keyof Values)
  }
  return { rules, type, settings, values: () => held }
}

const pause = () => jest.advanceTimersByTimeAsync(500)

it('starts anew for another customer, not for the same one', async () => {
  const { type, values } = open({ id: 5, customerId: 1, projectId: 3, note: '急', logisticsMethods: 2 })
  type({ customerId: 1 })
  expect(values().note).toBe('急')
  type({ customerId: 2 })
  type({ note: '新客户' })
  await pause()
  expect(values()).toEqual({
    id: 5,
    customerId: 2,
    projectId: 3,
    logisticsMethods: 1,
    note: '新客户',
    customerAddress: { fullAddress: '客户地址' },
  })
})

it('keeps what was filled in before the first choice, at the prices of the project', async () => {
  const devices = [{ spuId: 7, num: 1 }]
  const { type, values } = open({ devices, note: '急' })
  await pause()
  type({ customerId: 1 })
  await pause()
  type({ projectId: 3 })
  await pause()
  expect(values()).toMatchObject({ customerId: 1, projectId: 3, devices, note: '急' })
  expect(Apis.business.getSpuStdPrice).toHaveBeenLastCalledWith({ projectId: 3, spuId: '7' })
})

it('serves two quick changes, and asks each thing once', async () => {
  const { type, settings, values } = open({ customerId: 1, projectId: 3 })
  type({ devices: [{ spuId: 7, num: 1, leasingDays: 30 }] })
  type({ entryDate: '2030-01-05' })
  await pause()
  expect(values().devices).toMatchObject([{ price: { taxFloorMonthPrice: 5 } }])
  expect(settings.logisticFee).toMatchObject({ entryDate: '2030-01-05', devices: values().devices })
  expect(Apis.business.getDeviceInventory).toHaveBeenCalledTimes(1)
  expect(Apis.business.getDeviceInventory).toHaveBeenCalledWith(
    expect.objectContaining({ entryDate: '2030-01-05' }),
  )
})

it('asks for another freight once somebody else brings the machines, or the server has refused some', () => {
  const [kept, refused] = [
    { spuId: 7, num: 1 },
    { spuId: 8, num: 1 },
  ]
  const { rules, type, settings, values } = open({ customerId: 1, devices: [kept, refused] })
  type({ logisticsMethods: 3 })
  expect(settings.logisticFee).toMatchObject({ inputOnly: true })
  type({ logisticFee: 800 })
  rules.setLines([{ ...kept, taxMonthPrice: null }, refused])
  expect(values().logisticFee).toBe(800)
  rules.setLines([kept])
  expect(values().logisticFee).toBe('')
})

it('leaves what is typed while the server answers, and drops the answer for the former customer', async () => {
  const answers: ((address: string) => void)[] = []
  jest
    .spyOn(Apis.customer, 'get')
    .mockImplementation(
      () => new Promise((done) => answers.push((fullAddress) => done({ contactAddress: { fullAddress } }))),
    )
  const { type, values } = open({})
  type({ customerId: 1 })
  await pause()
  type({ customerId: 2 })
  answers[0]?.('旧客户地址')
  await pause()
  expect(values().customerAddress).toBeUndefined()
  type({ customerAddress: { fullAddress: '手写地址' } })
  answers[1]?.('新客户地址')
  await pause()
  expect(values().customerAddress).toEqual({ fullAddress: '手写地址' })
})

it('asks again before the form is sent what could not be told', async () => {
  jest.spyOn(Apis.customer, 'getCustomerSignSubject').mockRejectedValueOnce(new Error('网络异常'))
  const { rules, type, settings } = open({})
  type({ customerId: 1 })
  await pause()
  expect(settings.customerSignSubjectId).toMatchObject({ options: [], source: { phase: 'failed' } })
  await rules.flush()
  expect(settings.customerSignSubjectId).toMatchObject({ options: [{ id: 'E1' }, { id: 'P1' }] })
})

it("takes the new signing subject's terms once, and leaves what is typed afterwards", async () => {
  const termsOf = (beforeEnterPrepay: number) => ({
    settlementClause: {
      settlementPaymentTypes: [{ settlementPaymentType: 'REPAY_ON_TIME' }],
      beforeEnterPrepay,
      afterExitPayDays: 30,
    },
  })
  jest.spyOn(Apis.customer, 'getCreditLevelTerms').mockResolvedValue(termsOf(900))
  const { type, values, rules } = open({
    customerId: 1,
    customerSignSubjectId: 'E1',
    settlementPaymentType: 'REPAY_ON_TIME',
    beforeEnterPrepay: 100,
    afterExitPayDays: 5,
  })
  type({ customerSignSubjectId: 'P1' })
  type({ afterExitPayDays: 7 })
  await pause()
  expect(values()).toMatchObject({ beforeEnterPrepay: 900, afterExitPayDays: 7 })
  type({ beforeEnterPrepay: 50 })
  void rules.refresh()
  await pause()
  expect(values()).toMatchObject({ beforeEnterPrepay: 50, afterExitPayDays: 7 })
})
