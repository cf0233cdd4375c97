import type { FleetMachine } from '@/services/apis/types'

const inStock = [2, 27]
const inReadying = 9
const lentOut = 2

type Line = { text: string; leadsOn: boolean }

/** What else there is to say of a machine, by where it is. */
export function extraLine(machine: FleetMachine): Line | undefined {
  const { lendingMark, lendingOutMerchantName, statusCode, locationName } = machine
  const leadsOn = typeof machine.pageJumpUrl === 'string' && machine.pageJumpUrl !== ''
  if (lendingMark === lentOut) {
    return leadsOn || lendingOutMerchantName
      ? { text: `拆借商户名称: ${lendingOutMerchantName ?? ''}`, leadsOn }
      : undefined
  }
  if (inStock.includes(Number(statusCode))) {
    return locationName ? { text: `现存地: ${locationName}`, leadsOn: false } : undefined
  }
  if (statusCode === inReadying) {
    const since = machine.startReorganizeTime
    return since ? { text: `开始整备时间: ${since}`, leadsOn } : undefined
  }
  return machine.projectName ? { text: machine.projectName, leadsOn } : undefined
}
