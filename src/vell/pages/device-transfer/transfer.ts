import { yesOrNo } from '@/components/business/fields/yesOrNo'
import { plateField } from '@/components/business/dispatch/vehicleRules'
import { formPhone } from '@/kit/form/phoneFields'
import type { FormField, FormHandle } from '@/kit/form/types'
import type { StorageLocation, TransferAsset } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

/** What the form holds, and the phone keeps of it until it is sent. */
export type TransferValues = {
  type: number
  logistics: boolean
  logisticsPlate?: string | null
  contactPhone?: string | null
  logisticsDriver?: string | null
  logisticsFee?: string | null
  reason?: string | null
  transferOutAddress?: StorageLocation | null
  transferInAddress?: StorageLocation | null
  transferProperty?: TransferAsset[] | null
}

/** The only type of transfer that there is. */
export const sameMerchant = { label: '同仓调拨', value: 1 }

export const emptyTransfer: TransferValues = { type: sameMerchant.value, logistics: true }

export const feeRule = ({ value }: { value?: unknown }) =>
  (/^\d+(\.\d{1,2})?$/.test(String(value ?? '')) && Number(value) <= 99999) || '请正确填写'

const carried = {
  visible: ({ values }: { values: TransferValues }) => values.logistics,
  required: true,
  clearByNames: ['logistics' as const],
}

export const transferFields: FormField<TransferValues>[] = [
  { type: 'group' },
  { type: 'transferTitle', children: '调拨信息' },
  {
    name: 'type',
    type: 'picker',
    label: '调拨类型',
    required: true,
    disabled: true,
    options: [sameMerchant],
  },
  { name: 'transferOutAddress', type: 'storageLocation', label: '调出位置', required: true, checkIn: false },
  { name: 'transferInAddress', type: 'storageLocation', label: '调入位置', required: true, checkIn: true },
  {
    name: 'logistics',
    type: 'selector',
    label: '是否物流',
    required: true,
    appearance: 'button',
    columns: 2,
    options: yesOrNo(),
  },
  { name: 'logisticsPlate', ...plateField, ...carried },
  {
    name: 'contactPhone',
    label: '物流司机手机号',
    ...formPhone,
    ...carried,
  },
  { name: 'logisticsDriver', label: '物流司机姓名', multiline: false, maxLength: 10, ...carried },
  {
    name: 'logisticsFee',
    label: '物流费',
    keyboardType: 'decimal-pad',
    append: '元',
    rules: [feeRule],
    ...carried,
  },
  { name: 'reason', label: '调拨理由', multiline: true, maxLength: 100, countable: true },
  { type: 'group' },
  {
    name: 'transferProperty',
    type: 'transferProperty',
    label: '调拨资产',
    visible: ({ values }: { values: TransferValues }) =>
      Boolean(values.transferOutAddress && values.transferInAddress),
    // Machines of another place cannot leave this one.
    clearByNames: ['transferOutAddress'],
  },
]

/** What the fields that open pickers hand to them: the place at the other end, and where the machines stand. */
export function pickerConfigs(
  { transferOutAddress, transferInAddress }: TransferValues,
  distanceLimit?: number,
): Parameters<FormHandle<TransferValues>['setConfigs']>[0] {
  return {
    transferOutAddress: { exclude: transferInAddress, distanceLimit },
    transferInAddress: { exclude: transferOutAddress, distanceLimit },
    transferProperty: { position: transferOutAddress, distanceLimit },
  }
}

/** The transfer as it is sent. */
export function transferRecord({ transferProperty, ...values }: TransferValues) {
  const { type, reason, transferOutAddress, transferInAddress, logistics } = values
  const { logisticsPlate, contactPhone, logisticsDriver, logisticsFee } = values
  const assets = listOf(transferProperty)
  return {
    type,
    reason: reason || undefined,
    transferOutAddress,
    transferInAddress,
    transferOutId: transferOutAddress?.id,
    transferInId: transferInAddress?.id,
    logistics,
    ...(logistics && { logisticsPlate, contactPhone, logisticsDriver, logisticsFee }),
    transferDeviceInstanceIds: assets.map(({ id }) => id),
    transferDeviceInstanceFactoryNos: assets.map(({ factoryNo }) => factoryNo),
  }
}
