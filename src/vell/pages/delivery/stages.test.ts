import type { TransportWorkOrder } from '@/services/apis/types'
import { displayStageOf, isVerifiedOf } from './stages'

const line = (num: number, loaded: number, waiting = num - loaded) => ({
  num,
  deviceInstances: [
    ...Array.from({ length: loaded }, () => ({ loaded: true })),
    ...Array.from({ length: waiting }, () => ({ loaded: false })),
  ],
})
const loading: TransportWorkOrder = { stage: 'ARRIVE_LOAD_CLOCKED', noticeType: 'ENTER_NOTICE' }
const standingIn = { ...loading, driverDelivery: true, noticeType: 'EXIT_NOTICE' }

test.each<[string, TransportWorkOrder, string]>([
  ['before the first reply', {}, ''],
  [
    'at other stages',
    { ...loading, stage: 'ARRIVE_LOAD_LOADED', deviceCustomerSellItems: [] },
    'ARRIVE_LOAD_LOADED',
  ],
  ['without a list', loading, 'ARRIVE_LOAD_CLOCKED'],
  ['with an empty list', { ...loading, deviceCustomerSellItems: [] }, 'ARRIVE_LOAD_PRE_LOADED'],
  [
    'one machine short',
    { ...loading, deviceCustomerSellItems: [line(2, 2), line(3, 2)] },
    'ARRIVE_LOAD_CLOCKED',
  ],
  ['one machine too many', { ...loading, deviceCustomerSellItems: [line(1, 2, 0)] }, 'ARRIVE_LOAD_CLOCKED'],
  ['full', { ...loading, deviceCustomerSellItems: [line(2, 2), line(3, 3)] }, 'ARRIVE_LOAD_PRE_LOADED'],
  ['an exit still to be inspected', { ...standingIn, isCheckButton: true }, 'ARRIVE_LOAD_CLOCKED'],
  ['an inspected exit', { ...standingIn, deviceCustomerSellItems: [line(2, 0)] }, 'ARRIVE_LOAD_PRE_LOADED'],
])('the stage that a driver sees %s', (_, detail, stage) => {
  expect(displayStageOf(detail)).toBe(stage)
})

test.each<[TransportWorkOrder, boolean]>([
  [{ ...standingIn, stage: 'ARRIVE_LOAD_LOADED' }, true],
  [{ ...standingIn, stage: 'ARRIVE_LOAD_LOADED', noticeType: 'ENTER_NOTICE' }, false],
  [{ ...standingIn, stage: 'COMPLETED', noticeType: 'ENTER_NOTICE' }, true],
  [{ ...standingIn, stage: 'COMPLETED', isCheckButton: true }, false],
  [{ stage: 'COMPLETED' }, false],
])('%j is verified: %s', (detail, isVerified) => expect(isVerifiedOf(detail)).toBe(isVerified))
