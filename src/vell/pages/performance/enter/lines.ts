import type { EnterApplyDevice, EnterApplyInfo } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { firstCount, MOST_MACHINES, takenOf } from '../counts'

const SHORTEST = 0.5

/** The server wants the days of the lease in two members. */
export const withDays = (line: EnterApplyDevice, days: number | string): EnterApplyDevice => ({
  ...line,
  leasingDays: days,
  unitValue: days,
})

/** The line taken along, or left out again. */
export const toggled = (line: EnterApplyDevice): EnterApplyDevice => ({
  ...withDays(line, numberOf(line.leasingDays) || 1),
  isCheck: !line.isCheck,
  customerOrderDeviceName: line.deviceName,
})

/** An order as its entry begins: a single line is taken along at once. */
export function entryOf(info: EnterApplyInfo | null | undefined): EnterApplyInfo {
  const devices = listOf(info?.devices).map((line) => ({
    ...line,
    num: firstCount(line.num),
    isCheck: false,
    maxNum: MOST_MACHINES,
  }))
  return { ...info, devices: devices.length === 1 ? devices.map(toggled) : devices }
}

export const dayRules = [
  (days: unknown) => numberOf(days) >= SHORTEST || '最小0.5天',
  (days: unknown) => Number.isInteger(numberOf(days) / SHORTEST) || '必须为0.5的倍数',
]

/** What keeps an entry from its second step. */
export function complaintAbout({ devices, projectAddr }: EnterApplyInfo) {
  const lines = takenOf(listOf(devices))
  for (const rule of dayRules) {
    const refused = lines.map(({ leasingDays }) => rule(leasingDays)).find((answer) => answer !== true)
    if (refused) return `预计使用时长${refused}`
  }
  return projectAddr?.latitude && projectAddr.detailedAddress ? undefined : '请选择用车地址'
}
