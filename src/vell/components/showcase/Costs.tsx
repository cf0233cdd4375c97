import { useRef, useState } from 'react'
import '@/components/business/fieldTypes/fieldTypes'
import { Button } from '@/kit/Button'
import { SchemaForm } from '@/kit/form/SchemaForm'
import type { FieldDescriptor, SchemaFormHandle } from '@/kit/form/types'
import { ScrollArea } from '@/kit/ScrollArea'
import type { ScrollAreaHandle } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { FileRecord } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { store } from '@/services/store'

const photo = (icon: string): FileRecord => {
  const url = `/pictures/icon/5b6b82/${icon}.svg`
  return { url, presignedUrl: url }
}

const pump = {
  bomId: '701',
  repairPartName: '液压主泵总成',
  num: 1,
  price: '8600.50',
  errTypeDesc: ['损坏'],
  errPropertyDesc: ['自然损坏'],
  repairWayDesc: ['更换'],
  errorSituation: '主泵内泄，动臂提升无力，热机后更明显',
  remark: '客户现场已确认',
  manHourAmount: '3.5',
  errCost: '8600.5',
  claim: true,
  beforeFiles: [photo('wrench'), photo('cog')],
}
const teeth = { bomId: '702', repairPartName: '斗齿', num: 5, price: 85, errTypeDesc: '缺失', claim: false }

const searchDevices = async (text: string) =>
  (await Apis.device.devicePage({ searchKey: text, page: 1, size: 3 }))?.records as Record<string, unknown>[]

const fields: FieldDescriptor[] = [
  { type: 'group' },
  {
    name: 'device',
    label: '出厂编号',
    type: 'inputSearchDeviceScan',
    titleKey: 'factoryNo',
    request: searchDevices,
    placeholder: '请输入出厂编号',
    maxLength: 20,
  },
  { name: 'freight', label: '预计对客运费（元）', type: 'inputLogisticsFee', devices: [{ num: 4 }] },
  { type: 'group' },
  { type: 'group' },
  {
    name: 'bomItems',
    label: '添加维修项及费用',
    type: 'pickerRepairParts',
    withCost: true,
    subLabel: '维修或更换异常部件的费用',
  },
  { type: 'group' },
  { type: 'group' },
  { name: 'priced', label: '维修项及费用', type: 'pickerRepairPartsCost', required: true },
  { type: 'group' },
  { type: 'group' },
  { name: 'additionItems', label: '附加服务费用', type: 'pickerRepairExtraCost', required: true },
  { type: 'group' },
  { type: 'group' },
  { name: 'errDetails', label: '维修项', type: 'pickerRepairPartsExcavator', required: true },
  { type: 'group' },
  { type: 'group' },
  { name: 'fees', type: 'additionFee' },
  { type: 'group' },
]

const initialValues = {
  bomItems: [pump, teeth],
  errDetails: [pump, teeth],
  additionItems: [
    {
      additionType: 'MAN_HOUR',
      additionTypeDesc: '工时费',
      amount: '450',
      num: '3',
      remark: '两名师傅现场维修',
    },
  ],
  fees: [
    { feeName: '拖车费', feeAmount: 600, claim: true, voucherFiles: [photo('truck'), photo('receipt')] },
  ],
}

/** Lists of parts and fees, and the inputs that ask the server. */
export function Costs() {
  const form = useRef<SchemaFormHandle>(null)
  const scroll = useRef<ScrollAreaHandle>(null)
  const [entryDate] = useState(() => Date.now())

  const load = async () => {
    const projects = await Apis.project.listProject({ page: 1 })
    // The server calculates the freight from the project's coordinates.
    const projectId = listOf(projects?.records).find(({ areaAddress }) => Number(areaAddress?.lat))?.id
    const { storeId, merchantId } = store.state.userExtra ?? {}
    const request = (outboundInfos?: unknown) =>
      Apis.business.freightPriceCalc({
        storeId,
        merchantId,
        projectId,
        devices: [{ num: 4 }],
        entryDate,
        outboundInfos,
      })
    form.current?.setFieldsConfig({ freight: { projectId, entryDate, request, auto: true } })
  }
  return (
    <ScrollArea ref={scroll} contentContainerStyle="pb-24">
      <SchemaForm
        ref={form}
        scrollRef={scroll}
        fields={fields}
        initialValues={initialValues}
        onLoaded={load}
      />
      <Button size="xl" style="mh-12" onPress={() => form.current?.validateFields().catch(() => undefined)}>
        检查
      </Button>
    </ScrollArea>
  )
}
