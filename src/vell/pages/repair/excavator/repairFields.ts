/*
 * Defines the repair form: its fields, its start values and the order it sends. draftOf flattens
 * the machine from the route params into factory number, id and model, repairFields describes the
 * fields for that id, and sentRepair swaps the contract for its serviceOrderId. machineSettings is
 * applied both when the fields are built and by RepairCreate when the machine changes, so the two
 * cases lock alike.
 */
import type { FieldDescriptor } from '@/kit/form/types'
import { Apis } from '@/services/apis'
import type { HeldId, RepairPartLine } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { ParamsOf } from '@/services/routes'
import { store } from '@/services/store'
import { choice } from '../fault/partFields'

type Params = Partial<ParamsOf<'/repair/form'>>

export type RepairDraft = Omit<Params, 'device' | 'screen' | 'errDetails'> & {
  /** The factory number. */
  device?: string | null
  /**
   * Set by a machine that was found, undefined for a number that was merely typed; contract and
   * parts are disabled without it.
   */
  deviceInstanceId?: HeldId
  machineType?: string | null
  operatingConditions?: unknown[]
  errDetails?: RepairPartLine[] | null
}

const searchDevices = async (factoryNoLike: string) => {
  // Read from the store at the time of the search, outside React, so the group and type are those
  // of that moment.
  const { bizGroupCode, bizTypeCode } = store.state.userExtra ?? {}
  const reply = await Apis.device.searchDevices({
    factoryNoLike,
    page: 1,
    size: 3,
    bizGroupCode,
    bizTypeCode,
  })
  return listOf(reply?.records)
}

/**
 * A label's code is its place counted from 1: 土方 is 1, 破碎 is 2. Adding a label anywhere but at the
 * end shifts the codes of those after it.
 */
const coded = (...labels: string[]) => labels.map((label, index) => ({ label, value: index + 1 }))

/** Contract and faults can be chosen only once the machine is known. */
export const machineSettings = (deviceInstanceId: HeldId) => ({
  contract: { deviceInstanceId, disabled: !deviceInstanceId },
  errDetails: { deviceInstanceId, disabled: !deviceInstanceId },
})

export function repairFields(deviceInstanceId: HeldId): FieldDescriptor<RepairDraft>[] {
  const { contract, errDetails } = machineSettings(deviceInstanceId)
  return [
    { type: 'group', name: 'report', title: '报修信息' },
    {
      name: 'device',
      label: '出厂编号',
      type: 'inputSearchDeviceScan',
      required: true,
      maxLength: 20,
      placeholder: '请输入出厂编号',
      titleKey: 'factoryNo',
      triggerLength: 1,
      request: searchDevices,
    },
    {
      name: 'machineType',
      label: '设备型号',
      type: 'input',
      required: true,
      disabled: true,
      placeholder: '选择设备后自动填写',
    },
    {
      name: 'contract',
      label: '关联合同',
      type: 'pickerRelateContact',
      required: true,
      tellsAgain: true,
      ...contract,
    },
    {
      ...choice('operatingConditions', '工况', coded('土方', '破碎', '基坑', '石方', '隧道')),
      multiple: true,
      // A machine without a contract is not asked for its working conditions. The function gets
      // the draft itself, not an object with values in it as in excavatorResult.
      visible: (values: RepairDraft) => Boolean(values.contract?.contractId),
    },
    { type: 'group', name: 'repair', title: '维修信息' },
    choice('classification', '维修分类', coded('改善维修', '易损易耗', '正常维修')),
    choice('scene', '维修场景', coded('场内维修', '场外维修'), 2),
    { type: 'group', name: 'parts', title: '维修项' },
    { name: 'errDetails', type: 'pickerRepairPartsExcavator', required: true, ...errDetails },
  ]
}

/** The form's start: nothing, or the plan that was sent back. */
export function draftOf({ screen, device, operatingCondition, ...given }: Params): RepairDraft {
  // operatingCondition is kept for a plan that has an id; as an array it also starts the field
  // operatingConditions, so [2] opens with 破碎 ticked. The screen param is left out of the draft.
  return {
    ...given,
    ...(given.id && { operatingCondition }),
    ...(Array.isArray(operatingCondition) && { operatingConditions: operatingCondition }),
    device: device?.factoryNo,
    deviceInstanceId: device?.id,
    machineType: device?.machineType,
  }
}

/** The order as it is sent. */
export const sentRepair = ({ contract, ...order }: RepairDraft) => ({
  ...order,
  serviceOrderId: contract?.serviceOrderId,
})
