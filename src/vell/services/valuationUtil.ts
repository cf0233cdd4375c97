type DeviceLine = { leasingModel?: string | null; valuationWay?: string | null }

const noNeeds = {
  hasDryMonth: false,
  hasDryDay: false,
  hasWetMonth: false,
  hasWetMachineTeam: false,
  hasWetExt: false,
}

type ValuationNeeds = typeof noNeeds

function needOf({ leasingModel, valuationWay }: DeviceLine): keyof ValuationNeeds | undefined {
  if (leasingModel === 'WET_LEASE') {
    if (valuationWay === 'MONTH') return 'hasWetMonth'
    return valuationWay === 'MACHINE_TEAM' ? 'hasWetMachineTeam' : 'hasWetExt'
  }
  if (leasingModel !== 'DRY_LEASE') return undefined
  if (valuationWay === 'MONTH') return 'hasDryMonth'
  return valuationWay === 'DAY' ? 'hasDryDay' : undefined
}

const byTime = {
  leasingDays: 'display',
  workload: 'hidden',
  minimumTime: 'display',
  minimumWorkload: 'hidden',
}
const byWork = {
  leasingDays: 'hidden',
  workload: 'display',
  minimumTime: 'hidden',
  minimumWorkload: 'display',
}

/** The ways that count work; the marks say which quantities a device line then carries. */
const workRules = {
  HOUR: { isExt: true, unit: '小时', ...byTime },
  CUBIC: { isExt: true, unit: '方', ...byWork },
  WADE: { isExt: true, unit: '趟', ...byWork },
  TON: { isExt: true, unit: '吨', ...byWork },
}

type DeviceValuationRule = (typeof workRules)['HOUR']

const isWorkWay = (way: unknown): way is keyof typeof workRules =>
  typeof way === 'string' && Object.hasOwn(workRules, way)

/** Which clauses of the valuation a lease order needs, by how its machines are paid for. */
export const valuationUtil = {
  getShowValuationsNeed(lines?: DeviceLine[] | null): ValuationNeeds {
    const needs = { ...noNeeds }
    for (const line of lines ?? []) {
      const need = needOf(line)
      if (need) needs[need] = true
    }
    return needs
  },

  getShowValuationSection(needs: Partial<ValuationNeeds> = {}) {
    const { hasDryDay, hasDryMonth, hasWetMonth, hasWetMachineTeam } = needs
    const isDry = hasDryDay || hasDryMonth
    const sections = [
      { label: '进场日', value: 'DRY_ENTRY', isShown: isDry },
      { label: '退场日', value: 'DRY_EXIT', isShown: isDry },
      { label: '干租-月租', value: 'DRY_MONTH', isShown: hasDryMonth },
      { label: '湿租', value: 'WET_BASE', isShown: hasWetMonth || hasWetMachineTeam },
      { label: '湿租-月租', value: 'WET_MONTH', isShown: hasWetMonth },
      { label: '湿租-台班', value: 'WET_MACHINE_TEAM', isShown: hasWetMachineTeam },
      { label: '其他', value: 'OTHER', isShown: true },
    ]
    return sections.filter(({ isShown }) => isShown).map(({ label, value }) => ({ label, value }))
  },

  checkValuationWayExt: (way?: string | null) => isWorkWay(way),

  getDeviceValuationRule: (way?: string | null): DeviceValuationRule | undefined =>
    isWorkWay(way) ? workRules[way] : undefined,
}
