import { skuOf } from '@/components/business/machine/skuOf'
import type { Amount, ExcavatorLine, Id, Sparse, SpuMapping, SpuNode } from '@/services/apis/types'
import { constants, labelOf } from '@/services/constants'
import { listOf } from '@/services/listOf'
import { money } from '@/services/money'
import { numberOf } from '@/services/numberOf'
import { recordIn } from '@/services/recordIn'

export const byMonth = 1
export const byShift = 2
const withTax = 1
const withoutTax = 2

/** The rent has four names, by how it is charged. */
export const rents = [
  { name: 'taxMonthPrice', way: byMonth, tax: withTax, unit: '元/月', tag: '元/月(含税)' },
  { name: 'taxMachineTeamPrice', way: byShift, tax: withTax, unit: '元/台班', tag: '元/台班(含税)' },
  { name: 'monthPrice', way: byMonth, tax: withoutTax, unit: '元/月', tag: '元/月(不含税)' },
  { name: 'machineTeamPrice', way: byShift, tax: withoutTax, unit: '元/台班', tag: '元/台班(不含税)' },
] as const

/** What the form of an excavator's line holds: one rent, whatever its name, and what `extInfo` keeps. */
export type Terms = ExcavatorLine &
  Sparse<{
    rent: Amount
    breakingHammer: boolean
    breakingHammerNum: number
    otherAccessories: string
    operatorNum: number
    deviceWorkingHours: Amount
    deviceOvertimeFee: Amount
    /** 1: an outsourced machine is designated. */
    outsource: number
    preDeviceInstanceSN: string
    deviceShift: number
    oldDeviceAcceptable: boolean
    leasingModel: string
    deviceTags: string[]
  }>

/** The members that a line itself holds. Everything else that was filled in travels in its `extInfo`. */
const lineNames = [
  ...(['id', 'spuId', 'spuName', 'spuMapping', 'num', 'entryDate', 'categoryId', 'categoryName'] as const),
  ...(['valuationWay', 'valuationRuleType', 'rentFloor', 'quoteTax'] as const),
  ...(['leasingUnit', 'leasingDays', 'leasingMonths', 'unEditableFields', 'requiredFields'] as const),
]

const rentOf = ({ valuationWay, quoteTax }: Terms) =>
  rents.find(({ way, tax }) => way === valuationWay && tax === quoteTax)

export const firstSkuOf = (type: SpuNode | undefined): SpuNode | undefined =>
  listOf(listOf(type?.subNode)[0]?.subNode)[0]

/** A new line takes any model. */
function anyModel(type: SpuNode | undefined): SpuMapping {
  const mappings = listOf(type?.subNode).map(({ id, name, subNode }) => ({
    spuMappingId: id,
    spuMappingName: name,
    skuList: listOf(subNode).map((sku) => ({
      skuId: sku.id,
      skuName: sku.machineType,
      preDeviceInstanceId: null,
      preDeviceInstanceSN: null,
    })),
  }))
  return { selectSpuType: constants.spu.select.FULLY, mappings, allMappings: mappings }
}

/** What the form starts with. The opportunity's `leasingModel` outdoes the one that the line remembers. */
export function startOfTerms(
  type: SpuNode | undefined,
  line: ExcavatorLine | undefined,
  leasingModel?: string | null,
): Terms {
  const { extInfo, ...held } = line ?? {}
  const start: Terms = {
    spuId: type?.id,
    spuName: type?.name,
    spuMapping: anyModel(type),
    breakingHammer: false,
    quoteTax: withTax,
    outsource: 2,
    oldDeviceAcceptable: true,
    leasingUnit: 1,
    ...held,
    ...recordIn(extInfo),
    num: held.num || 1,
  }
  start.leasingModel = leasingModel ?? start.leasingModel
  start.valuationWay ??= start.leasingModel === 'DRY_LEASE' ? byMonth : null
  const rent = rentOf(start)
  return {
    ...start,
    rent: rent && start[rent.name],
    preDeviceInstanceSN: start.preDeviceInstanceSN || skuOf(start.spuMapping)?.preDeviceInstanceSN,
    ...(start.valuationWay === byShift
      ? { rentFloor: start.rentFloor ?? 0, valuationRuleType: start.valuationRuleType ?? 2 }
      : // Without a `rentFloor` the field is empty, so that a 0 that was typed can be refused.
        { rentFloor: numberOf(start.rentFloor) ? start.rentFloor : null }),
  }
}

/** What an hour beyond the agreed ones costs: a part of a cent is left out. */
function overtimeFee({ deviceWorkingHours, quoteTax, valuationWay, rent }: Terms): Terms {
  if (!deviceWorkingHours && deviceWorkingHours !== 0) return {}
  if (!quoteTax || !valuationWay) return {}
  const hours = Number(deviceWorkingHours)
  const isKnown = hours > 0 && rent != null && rent !== '' && Number(rent) >= 0
  if (!isKnown) return { deviceOvertimeFee: null }
  const cents = Math.trunc(Number(money.multiply(rent, 100)) / hours)
  return { deviceOvertimeFee: Number(money.multiply(cents, '0.01')) }
}

/** Reserves a machine for the customer, or none. */
function designated(mapping: SpuMapping | null | undefined, id?: Id | null, factoryNo?: string | null) {
  const renew = (models: SpuMapping['mappings']) =>
    listOf(models).map((model, modelIndex) => ({
      ...model,
      skuList: listOf(model.skuList).map((sku, skuIndex) =>
        modelIndex || skuIndex
          ? sku
          : { ...sku, preDeviceInstanceId: id ?? null, preDeviceInstanceSN: factoryNo ?? null },
      ),
    }))
  return { ...mapping, mappings: renew(mapping?.mappings), allMappings: renew(mapping?.allMappings) }
}

type Machine = { deviceInstanceId?: Id | null } | null | undefined

const followers: { [Name in keyof Terms]?: (values: Terms, machine?: Machine) => Terms } = {
  leasingUnit: () => ({ leasingDays: null, leasingMonths: null }),
  breakingHammer: ({ breakingHammer }) => ({ breakingHammerNum: breakingHammer ? 1 : null }),
  valuationWay: (values) => ({
    rent: null,
    ...overtimeFee({ ...values, rent: null }),
    ...(values.valuationWay === byShift
      ? { rentFloor: 0, valuationRuleType: 2 }
      : { rentFloor: null, valuationRuleType: null }),
  }),
  deviceWorkingHours: overtimeFee,
  rent: overtimeFee,
  outsource: ({ spuMapping }) => ({ preDeviceInstanceSN: null, spuMapping: designated(spuMapping) }),
  preDeviceInstanceSN: ({ spuMapping, preDeviceInstanceSN }, machine) => ({
    spuMapping: designated(spuMapping, machine?.deviceInstanceId, preDeviceInstanceSN),
  }),
}

/** What else changes when the user changes one term. */
export const changesAfter = (name: keyof Terms, values: Terms, machine?: Machine): Terms =>
  followers[name]?.(values, machine) ?? {}

/** The terms in a few words, as cards show them. */
export function tagsOf(terms: Terms): string[] {
  const { valuationWay, deviceWorkingHours, rent } = terms
  return listOf([
    terms.breakingHammer ? '带锤' : null,
    { DRY_LEASE: '干租', WET_LEASE: '湿租' }[terms.leasingModel ?? ''],
    labelOf(constants.business.valuationWays, valuationWay),
    deviceWorkingHours ? `${deviceWorkingHours}小时/${valuationWay === byMonth ? '月' : '台班'}` : null,
    rent || rent === 0 ? `${rent}${rentOf(terms)?.tag ?? ''}` : null,
    labelOf(constants.business.deviceShifts, terms.deviceShift),
    terms.outsource === 1 ? '外协' : null,
    terms.oldDeviceAcceptable === false ? '不要旧机' : null,
  ])
}

/** The line as the forms keep it. */
export function lineOfTerms({ rent, ...terms }: Terms): ExcavatorLine {
  const own = new Set<string>([...lineNames, ...rents.map(({ name }) => name), 'extInfo'])
  const others = Object.entries(terms).filter(([name]) => !own.has(name))
  const line = Object.fromEntries(lineNames.map((name) => [name, terms[name]])) as ExcavatorLine
  const applying = rentOf(terms)
  for (const { name } of rents) line[name] = name === applying?.name ? rent : null
  return {
    ...line,
    extInfo: JSON.stringify({ ...Object.fromEntries(others), deviceTags: tagsOf({ ...terms, rent }) }),
  }
}
