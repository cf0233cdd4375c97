import { useRef, useState } from 'react'
import '@/components/business/fieldTypes/fieldTypes'
import { Button } from '@/kit/Button'
import { Figure } from '@/kit/Figure'
import { Footer } from '@/kit/Footer'
import { SchemaForm } from '@/kit/form/SchemaForm'
import type { FieldDescriptor, SchemaFormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { Apis } from '@/services/apis'
import type { DamageOrder, DictItem } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { priceUtil } from '@/services/money'
import type { ParamsOf, ScreenNavigation, ScreenProps } from '@/services/routes'
import { totalOf } from './damageCosts'
import { DamagedMachine } from './DamagedMachine'

type Params = Partial<ParamsOf<'/repair/identify-damage-form'>>

const isExit = ({ defaultValue }: Params) => defaultValue?.type === 'EXIT'

function fieldsOf(params: Params, originTypes: DictItem[]): FieldDescriptor<DamageOrder>[] {
  const { defaultValue, repairType } = params
  const { type: damageType, orderId, deviceInstanceInfo } = defaultValue ?? {}
  const deviceInstanceId = deviceInstanceInfo?.id
  const repairSolutionId = params.repairSolutionId ?? defaultValue?.repairSolutionId
  const extraCosts = {
    type: 'pickerRepairExtraCost',
    damageType,
    orderId,
    deviceInstanceId,
    repairSolutionId,
  } as const
  if (!isExit(params)) {
    return [
      { type: 'group', name: 'parts' },
      {
        name: 'bomItems',
        label: '维修项及费用',
        renderLabel: <Title>维修项及费用</Title>,
        type: 'pickerRepairPartsCost',
        repairSolutionId,
        repairType,
      },
      { type: 'group', name: 'fees' },
      {
        ...extraCosts,
        name: 'additionItems',
        label: '附加服务费用',
        renderLabel: <Title>附加服务费用</Title>,
      },
    ]
  }
  return [
    { type: 'group', name: 'origin' },
    {
      name: 'originTypes',
      label: '定损事项',
      type: 'selector',
      appearance: 'button',
      multiple: true,
      required: true,
      options: originTypes,
      labelKey: 'name',
      valueKey: 'code',
    },
    { type: 'group', name: 'parts' },
    {
      name: 'bomItems',
      label: '添加维修项及费用',
      renderLabel: <Title>添加维修项及费用</Title>,
      subLabel: '维修或更换异常部件的费用',
      type: 'pickerRepairParts',
      withCost: true,
      deviceInstanceId,
    },
    { type: 'group', name: 'fees' },
    { ...extraCosts, name: 'additionItems', label: '其他费用', renderLabel: <Title>其他费用</Title> },
  ]
}

type FormProps = { params: Params; originTypes: DictItem[]; navigation: ScreenNavigation }

function DamageForm({ params, originTypes, navigation }: FormProps) {
  const { defaultValue, repairWorkOrderId } = params
  const form = useRef<SchemaFormHandle<DamageOrder>>(null)
  const [start] = useState<DamageOrder>(() => ({
    ...defaultValue,
    bomItems: listOf(defaultValue?.bomItems),
    additionItems: listOf(defaultValue?.additionItems),
  }))
  const [fields] = useState(() => fieldsOf(params, originTypes))
  const [total, setTotal] = useState(() => totalOf(start))
  const valuesNow = () => form.current?.getFieldsValue()[0] ?? start

  const save = () => {
    const { create, update } = Apis.repair.damageOrder
    // A damage order that is edited may name its repair itself.
    return (defaultValue ? update : create)({
      ...valuesNow(),
      ...(repairWorkOrderId && { repairWorkOrderId }),
    })
  }
  const { submit } = useSubmit(save, {
    async validate() {
      await form.current?.validateFields()
      const { bomItems, additionItems } = valuesNow()
      return bomItems?.length || additionItems?.length ? undefined : '请至少添加一项费用明细'
    },
    success: '保存成功',
    events: ['ENTER_NOTICE_DETAIL_REFRESH', 'refresh:detail:repair'], // both show what was charged
    onDone: () => navigation.goBack(),
  })
  return (
    <>
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        {isExit(params) ? <DamagedMachine machine={defaultValue?.deviceInstanceInfo} /> : null}
        <SchemaForm<DamageOrder>
          ref={form}
          fields={fields}
          initialValues={start}
          onValuesChange={(_, values) => setTotal(totalOf(values))}
        />
      </ScrollArea>
      <Footer style="row items-center">
        <Text>总费用：</Text>
        <Figure value={priceUtil.formatMoney(total)} unit="元" style="flex-1 text-20 text-500 text-danger" />
        <Button size="xxl" style="width-124" onPress={() => submit()}>
          提交
        </Button>
      </Footer>
    </>
  )
}

/** Charges a customer for what he has broken, in a repair or when the machine left his site. */
export default function RepairPartsForm({ navigation, route }: ScreenProps<'/repair/identify-damage-form'>) {
  const params = route.params ?? {}
  const { data, phase, refresh } = useRequest(Apis.common.getDictList, {
    query: { dictType: 'DAMAGE_ORDER_EXIT_ORIGIN_TYPE' },
    manual: !isExit(params),
  })
  return (
    <Page>
      <Header title={`${params.defaultValue ? '编辑' : '创建'}${isExit(params) ? '退场' : '维修'}定损单`} />
      {phase === 'idle' ? (
        <DamageForm
          key={`${params.repairWorkOrderId} ${params.defaultValue?.id}`}
          params={params}
          originTypes={listOf(data)}
          navigation={navigation}
        />
      ) : (
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      )}
    </Page>
  )
}
