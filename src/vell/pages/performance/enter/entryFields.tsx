/*
 * Describes the entry form's fields from the order's contacts, site and machines. The names are
 * those of EntryValues, which requestOf later spreads into the request. EnterCreate builds the
 * list once per mount and adjusts the time and freight fields afterwards, as rules and prices come
 * in.
 */
import '@/components/business/fieldTypes/fieldTypes'
import type { FieldDescriptor } from '@/kit/form/types'
import { LOGISTICS_METHODS } from '@/services/constants'
import { dateUtil } from '@/services/dates'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { freightRules } from '../amounts'
import { contactFields } from '../contacts'
import { methodsField } from '../launchFields'
import { HelpLabel } from '../parts/HelpLabel'
import type { Entry, EntryValues } from './entry'

export function entryFields({
  contactsList,
  devices,
  projectAddr,
  kept,
}: Entry): FieldDescriptor<EntryValues>[] {
  // Taken once, so that the lower bound and the default are the same half hour; two calls around a
  // boundary could put the default before the bound.
  const earliest = dateUtil.nowAsHalfHour()
  return [
    { type: 'group', name: 'site' },
    {
      name: 'preEntryTime',
      label: '预期进场时间',
      type: 'pickerDateTime',
      required: true,
      minuteInterval: 30,
      afterDate: earliest,
      defaultDate: earliest,
    },
    ...contactFields({
      names: ['firstContactsName', 'firstContactsPhone'],
      label: '现场接收人',
      contacts: contactsList,
      kept,
      triggerLength: 1,
    }),
    { ...methodsField, tellsAgain: true },
    { type: 'group', name: 'freight' },
    {
      name: 'logisticsAmount',
      label: '对客往返运费',
      renderLabel: (
        <HelpLabel
          label="对客往返运费"
          title="往返运费说明"
          text="客户需支付的运费，是设备同进同退的往返双程运费；如进、退场台量与订单不同，往返运费可能也与订单约定不同，最终费用请以实际进退场结果为准。"
          confirmText="知道了"
        />
      ),
      type: 'inputLogisticsFee',
      required: true,
      rules: freightRules,
      // The same test on the method decides in requestOf whether freight applies, so keep the two
      // in step. In the lines below, the spread comes first so that the converted counts and days
      // replace the raw ones.
      visible: ({ logisticsMethods }) => logisticsMethods !== LOGISTICS_METHODS.SELF_PICKUP.value,
      deliveryAddress: projectAddr,
      devices: listOf(devices).map((line) => ({
        ...line,
        num: numberOf(line.num),
        leasingDays: numberOf(line.leasingDays),
        spuId: line.customerOrderDeviceId,
        spuName: line.customerOrderDeviceName,
      })),
    },
    { type: 'group', name: 'note' },
    {
      name: 'enterSiteRequirementNote',
      label: '备注',
      multiline: true,
      countable: true,
      maxLength: 200,
      placeholder: '描述培训/设备资料等需求',
    },
  ]
}
