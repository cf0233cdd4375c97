import { useEffect, useEffectEvent, useRef } from 'react'
import { RetryBanner } from '@/components/business/screen/RetryBanner'
import type { FieldDescriptor } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { Apis } from '@/services/apis'
import type { DictItem } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import type { ScreenNavigation, ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { costRules, hourRules, priceRules } from '../amountRules'
import type { PartToDescribe } from '../routes'
import { choice, countField, mostOf, note, photos } from './partFields'
import { PartForm } from './PartForm'
import type { PartFormHandle, PartKind } from './PartForm'
import { findPart, workOf } from './workingHours'

type Options = { errTypes: DictItem[]; errProperties: DictItem[] }

async function loadOptions(): Promise<Options> {
  const [errTypes, errProperties] = await Promise.all(
    ['REPAIR_WORK_ORDER_ERR_TYPE', 'REPAIR_WORK_ORDER_ERR_PROPERTY'].map((dictType) =>
      Apis.common.getDictList({ dictType }),
    ),
  )
  return { errTypes: listOf(errTypes), errProperties: listOf(errProperties) }
}

const ways = [
  { label: '修复', value: 'REPAIR' },
  { label: '更换', value: 'CHANGE' },
  { label: '添加', value: 'ADD' },
]
const waysFor = (errType: PartToDescribe['errType']) => (errType === 'MISSING' ? ways.slice(1) : ways)

const coded = { labelKey: 'name', valueKey: 'code' } as const
const digits = { type: 'input', required: true, keyboardType: 'decimal-pad' } as const

function fieldsOf(part: PartToDescribe, { errTypes, errProperties }: Options) {
  const { withCost, isRepairTypeInnerOnly, errType } = part
  const fields: FieldDescriptor<PartToDescribe>[] = [
    { type: 'group', name: 'fault', title: '描述故障情况' },
    countField(part),
    { ...choice('errType', '故障类型', errTypes), ...coded },
  ]
  if (withCost) {
    fields.push(
      { ...digits, name: 'price', label: '单价', append: '元', rules: priceRules },
      photos('errFiles', '故障照片', '请上传1-3张该部件故障照片'),
    )
  } else {
    fields.push(
      { ...choice('errProperty', '故障性质', errProperties), ...coded },
      choice('repairWay', '维修方式', waysFor(errType)),
      photos('beforeFiles', '维修前照片', '请上传1-3张该部件维修前的照片'),
    )
  }
  fields.push(
    note('errorSituation', '故障描述'),
    { type: 'group', name: 'hours', title: '工时' },
    { ...digits, name: 'manHourAmount', label: '总工时  (小时)', rules: hourRules },
  )
  if (!withCost && !isRepairTypeInnerOnly) {
    fields.push(
      { type: 'group', name: 'cost', title: '配件费' },
      { ...digits, name: 'errCost', label: '总配件费  (元)', rules: costRules },
      { type: 'group', name: 'remark' },
      note('remark', '备注说明', '请填写备注说明'),
    )
  }
  return fields
}

const kind: PartKind = {
  defaults: { num: 1, errCost: 0 },
  waysFor,
  describe: (label) => [typeof label === 'string' ? label : null],
  untold: { errProperty: null, errPropertyDesc: null, repairWay: null, repairWayDesc: null },
}

type Props = { part: PartToDescribe; options: Options; navigation: ScreenNavigation }

function PricedPart({ part, options, navigation }: Props) {
  const form = useRef<PartFormHandle>(null)
  const { merchantId } = useStore().state.userExtra ?? {}
  const { bomType = 1, deviceInstanceId, cityCode, repairPartManagerId } = part
  const { data, phase, refresh } = useRequest(Apis.repair.getParts, {
    query: { bomType, deviceInstanceId, merchantId, cityCode },
    isLoading: true,
  })
  const listed = findPart(listOf(data), repairPartManagerId)

  const reckon = () => {
    const handle = form.current
    if (!handle) return
    const { isFixed, costs } = workOf(handle.getFieldsValue()[0], listed)
    handle.setFieldsValue(costs)
    handle.setFieldsConfig({ manHourAmount: { disabled: isFixed } })
  }
  const onListed = useEffectEvent(() => {
    const line = form.current?.getFieldsValue()[0]
    if (!listed || !line) return
    // A saved line does not hold the greatest number of parts.
    form.current?.setFieldsConfig({ num: { max: mostOf(listed) } })
    // A saved labour cost stays until somebody changes the hours.
    if (workOf(line, listed).isFixed || !numberOf(line.manHourFee)) reckon()
  })
  useEffect(() => onListed(), [listed])

  return (
    <PartForm
      ref={form}
      kind={kind}
      part={part}
      fieldsOf={() => fieldsOf(part, options)}
      navigation={navigation}
      onChange={(name) => {
        if (['num', 'repairWay', 'manHourAmount'].includes(name)) reckon()
      }}
    >
      {phase === 'failed' ? (
        <RetryBanner retry={refresh}>标准工时加载失败，工时费暂按0元计算</RetryBanner>
      ) : null}
    </PartForm>
  )
}

/** A broken part of a store's machine. */
export default function RepairPartsForm({ navigation, route }: ScreenProps<'/repair/parts-form'>) {
  const { screen, ...part } = route.params ?? {}
  const { data, phase, refresh } = useRequest(loadOptions)
  return (
    <Page key={String(part.bomId)}>
      <Header title={part.repairPartName} />
      {data ? (
        <PricedPart part={part} options={data} navigation={navigation} />
      ) : (
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      )}
    </Page>
  )
}
