/*
 * Puts the picker field types into one schema form and prints the form's values below it as JSON.
 * A project picker that works through a route is registered when the module loads, before the form
 * can look its type up. Each change goes through one handler, which stores all values for the
 * printout and passes a new customer on to the debt field. The check button runs validation and
 * sends nothing.
 */
import { useEffect, useRef, useState } from 'react'
import '@/components/business/fieldTypes/fieldTypes'
import { routePicker } from '@/components/business/fields/routePicker'
import { Button } from '@/kit/Button'
import { registerFieldTypes } from '@/kit/form/registry'
import { SchemaForm } from '@/kit/form/SchemaForm'
import { sentFields } from '@/kit/form/sent'
import type { FieldDescriptor, FormValues, SchemaFormHandle } from '@/kit/form/types'
import { ScrollArea } from '@/kit/ScrollArea'
import type { ScrollAreaHandle } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { Id, ProjectRecord } from '@/services/apis/types'
import { DICT_TYPE, dictStore } from '@/services/stores/dictStore'

// Registers a type that the descriptors below refer to by the name someProjects. The picker opens
// the given route and is tied to the pick:project event, so both strings must match what the
// picking screen uses.
registerFieldTypes({
  someProjects: routePicker<ProjectRecord[]>({
    route: '/project/auth-picker',
    event: 'pick:project',
    // An unset field starts the picking screen with an empty list instead of undefined.
    params: (projects) => ({ defaultValue: projects ?? [] }),
    // Two projects named A and B are shown as "A、B".
    text: (projects) => projects.map(({ projectName }) => projectName).join('、'),
  }),
})

/**
 * Local options for the subject field, in contrast to the model and warehouse fields, which
 * request theirs. The second has no taxpayer type, so the field also meets an option without that
 * text.
 */
const subjects = [
  { id: 1, name: '武汉宏达建筑工程有限公司', taxpayerQualificationTypeDesc: '一般纳税人' },
  { id: 2, name: '周建国' },
]

/**
 * Order here is order on screen. The debt field appears only while customerId is truthy, and the
 * field with an empty options array shows a picker that has nothing to offer. Where options come
 * from records, labelKey and valueKey name the properties to read, and childrenKey names the
 * nested list of a tree.
 */
const fields: FieldDescriptor[] = [
  { type: 'group' },
  { name: 'customerId', label: '客户', type: 'pickerCustomer', required: true },
  { name: 'projectId', label: '工程', type: 'pickerProject', required: true },
  ...sentFields([{ name: 'authorized', label: '授权工程', type: 'someProjects' }]),
  { name: 'others', label: '挖掘到的客户', type: 'pickerCustomer', multiple: true },
  { name: 'debts', type: 'pickerDebtProject', visible: ({ customerId }) => Boolean(customerId) },
  { type: 'group' },
  { type: 'group' },
  {
    name: 'model',
    label: '机型',
    type: 'picker',
    // Wrapped in a function, so the call is made when the field asks for options and not when the
    // module loads.
    request: () => Apis.device.enableTreeSpu(),
    labelKey: 'name',
    valueKey: 'id',
    childrenKey: 'subNode',
  },
  {
    name: 'warehouseId',
    label: '仓库',
    type: 'picker',
    request: () => Apis.device.getWarehousesByUserId(),
    labelKey: 'name',
    valueKey: 'id',
  },
  {
    name: 'subject',
    label: '签约主体',
    type: 'pickerSubject',
    options: subjects,
    labelKey: 'name',
    valueKey: 'id',
  },
  { name: 'none', label: '没有选项', type: 'picker', options: [] },
  { type: 'group' },
  { type: 'group' },
  { name: 'devices', label: '设备需求', type: 'pickerDevice' },
  { name: 'salesBd', label: '维护BD', type: 'pickerBusinessDeveloper' },
  { name: 'debtor', label: '催收对象', type: 'pickerDebtor' },
  { name: 'enterprises', label: '所属企业', type: 'pickerEnterprise' },
  { name: 'authorizers', label: '授权人', type: 'pickerAuthorizer' },
  { name: 'contract', label: '关联合同', type: 'pickerRelateContact' },
  {
    name: 'refit',
    type: 'pickerModifyPrice',
    leftText: '设备改装价格',
    rightDefaultText: '加装护栏 200元/台',
  },
  { type: 'group' },
  { type: 'group', title: '跑动目的' },
  { name: 'purpose', type: 'pickerPurpose', role: 'bd', showAction: true },
  { type: 'group' },
]

/**
 * Chosen to reach the edge cases: 2 machines are wanted with an inventory of 1, and the monthly
 * price of 1800 lies under the floor of 2000. Of the two authorizers, one has an id number and the
 * other has none but carries the signatory flag.
 */
const initialValues = {
  devices: [
    {
      spuId: '1',
      spuName: '剪叉车10米',
      num: 2,
      taxMonthPrice: 1800,
      taxDayPrice: 90,
      leasingDays: 30,
      price: { taxFloorMonthPrice: 2000 },
      inventory: { inventoryNum: 1 },
      spuMapping: { selectSpuType: 2, mappings: [{ spuMappingId: 1, spuMappingName: 'GTJZ10' }] },
    },
  ],
  authorizers: [
    {
      id: 1,
      authorizerName: '王建军',
      authorizerIdNumber: '420102198001011234',
      authorizerPhone: '13700000001',
    },
    { id: 2, authorizerName: '李芳', authorizerPhone: '13700000002', signatoryFlag: true },
  ],
}

/** Every picker field in one form, and what the form holds. */
export function Pickers() {
  // Gives the check button and the change handler access to the form. The button catches the
  // rejection of a failed validation, which would otherwise surface as an unhandled promise.
  const form = useRef<SchemaFormHandle>(null)
  // Handed to the scroll area and to the form, so that the form can control the scrolling of the
  // area around it.
  const scroll = useRef<ScrollAreaHandle>(null)
  // Filled by the change handler alone, so it starts as an empty object and not with
  // initialValues.
  const [values, setValues] = useState<FormValues>({})
  // Runs on mount without waiting for the dictionary. The void matters: React takes an effect's
  // return value for a cleanup function, and a promise is not one.
  useEffect(() => void dictStore.syncDictTreeByType(DICT_TYPE.leadTarget), [])

  // Receives the changed fields apart from the full set, which makes it possible to react to the
  // customer alone.
  const change = (changed: { customerId?: Id }, all: FormValues) => {
    setValues(all)
    // Tests for the key, not its value, so clearing the customer also reaches the debt field: {
    // customerId: undefined } passes, while a change of projectId does not and leaves the field's
    // config alone.
    if ('customerId' in changed) form.current?.setFieldsConfig({ debts: { customerId: changed.customerId } })
  }
  return (
    <ScrollArea ref={scroll} contentContainerStyle="pb-24">
      <SchemaForm
        ref={form}
        scrollRef={scroll}
        fields={fields}
        initialValues={initialValues}
        onValuesChange={change}
      />
      <Button size="xl" style="mh-12" onPress={() => form.current?.validateFields().catch(() => undefined)}>
        检查
      </Button>
      <View style="ma-12 pa-12 bg-white rounded-8">
        <Text style="text-12 text-2">{JSON.stringify(values, null, 1)}</Text>
      </View>
    </ScrollArea>
  )
}
