import type { RepairWorkOrderRow } from '@/services/apis/types'
import { rowTexts } from './rowTexts'

const merchant = { merchantName: '云梯机械', delivererName: '程师傅', statusDesc: '检修中' }
const outside = (status: string): RepairWorkOrderRow => ({
  status: 'PROVIDER_REPAIRING',
  statusDesc: '维修商维修中',
  delivererName: '陈志强',
  repairMerchantInfo: { ...merchant, status },
})
const finished = {
  status: 'FINISHED',
  statusDesc: '已完成',
  delivererName: '陈志强',
  repairMerchantInfo: merchant,
}

test.each<[string, RepairWorkOrderRow, ReturnType<typeof rowTexts>]>([
  [
    'of the store',
    { status: 'HANDLING', statusDesc: '检修中', delivererName: '陈志强' },
    { state: '检修中', handler: '陈志强' },
  ],
  [
    'with nobody sent',
    outside('WAIT_DISPATCH'),
    { badge: '维修商维修中', state: '检修中', handler: '云梯机械' },
  ],
  [
    'with somebody sent',
    outside('HANDLING'),
    { badge: '维修商维修中', state: '检修中', handler: '云梯机械-程师傅' },
  ],
  ['done by others', { ...finished, repairType: 'OUTER' }, { badge: '外部维修', handler: '云梯机械' }],
  ['done by the store', { ...finished, repairType: 'INNER_NOT_OUTER' }, { handler: '陈志强' }],
])('a repair %s says who has it', (_, row, texts) => {
  expect(rowTexts(row)).toEqual(texts)
})
