import { feesIn, inspect } from '../../business/notices/inspecting'
import { machinesAtHand } from '../../business/machines/machinesAtHand'
import { Refusal } from '../../refusal'
import {
  feeText,
  feeTypes,
  inspectionOf,
  inspections,
  type Inspection,
  type InspectionKind,
} from '../../records/inspections'
import { models } from '../../records/models'
import { photosView } from '../links'
import { back, tell, type Field, type PageForm, type Row, type Step, type Visit } from '../pageForm'

type Kind = { title: string; paths: string[]; events: string[] }

/** Machines that are made ready have a page of their own. */
type PageKind = Exclude<InspectionKind, 'reorganize'>

const kinds: Record<PageKind, Kind> = {
  outbound: {
    title: '出库验机',
    paths: ['/v2/pages/outbound/check', '/v2/pages/fulfillment/outboundinspection'],
    events: ['REFRESH_STOCK_DEVICE_DETAIL'],
  },
  enter: {
    title: '进场验机',
    paths: ['/v2/pages/enter/check', '/v2/pages/fulfillment/enterinspection'],
    events: ['REFRESH_ENTER_INSPECTION_DETAIL', 'ENTER_NOTICE_DETAIL_REFRESH', 'refresh:delivery-detail'],
  },
  exit: {
    title: '退场验机',
    paths: ['/v2/pages/exit/check', '/v2/pages/fulfillment/exitinspection'],
    events: ['REFRESH_EXIT_INSPECTION_DETAIL', 'EXIT_NOTICE_DETAIL_REFRESH', 'refresh:delivery-detail'],
  },
  warehousing: {
    title: '入库验机',
    paths: ['/warehousing/check', '/v2/pages/fulfillment/warehousinginspection'],
    events: ['REFRESH_WAREHOUSING_DEVICE_DETAIL'],
  },
}

const parts = ['外观', '轮胎履带', '液压系统', '电气系统', '安全装置']

const machineOf = (visit: Visit) =>
  machinesAtHand(visit).find(({ id }) => id === visit.param('deviceInstanceId'))
const noticeOf = (visit: Visit) => ['noticeId', 'ticketId', 'id'].map(visit.param).find(Boolean) ?? ''

function recordOf(kind: PageKind, visit: Visit) {
  const machine = machineOf(visit)
  return (
    visit.find(inspections, visit.param('checkRecordId')) ??
    (machine && inspectionOf(kind, noticeOf(visit), machine.id))
  )
}

const about = (visit: Visit): Row[] => {
  const machine = machineOf(visit)
  return [
    ['自编号', machine?.selfNo],
    ['出厂编号', machine?.factoryNo],
    ['设备名称', machine && models.get(machine.modelId).name],
    ['单号', noticeOf(visit)],
  ]
}

/** The app keeps the machines of an unfinished outbound itself; the page adds the one it has inspected. */
function cacheSteps(visit: Visit, checkRecordId: string, abnormalNum: number): Step[] {
  const machine = machineOf(visit)
  if (!machine || !visit.param('spuId')) return []
  const { id: deviceInstanceId, selfNo, qrcodeNo, factoryNo } = machine
  return [
    {
      type: 'cacheDevice',
      data: {
        key: `CACHE_OUTBOUND_SPU_LIST_${noticeOf(visit)}`,
        spuId: visit.param('spuId'),
        device: { deviceInstanceId, selfNo, qrcodeNo, factoryNo, checkRecordId, abnormalNum },
      },
    },
  ]
}

/** On a site the customer may have to pay for what is found. */
const takesFees: Partial<Record<PageKind, boolean>> = { enter: true, exit: true }

/** The app has a form for a fee; it wants to know for which machine. */
function feesField(visit: Visit): Field {
  const machine = machineOf(visit)
  const deviceName = machine && models.get(machine.modelId).name
  return {
    name: 'fees',
    label: '附加费用',
    type: 'fees',
    fees: { types: feeTypes, machine: { deviceName, deviceNumber: machine?.selfNo } },
  }
}

const inspectionForm = (kind: PageKind): PageForm => ({
  title: kinds[kind].title,
  paths: kinds[kind].paths,
  about,
  fields: (visit) => [
    ...parts.map((part) => ({
      name: part,
      label: part,
      options: [
        ['normal', '正常'],
        ['fault', '异常'],
      ] as [string, string][],
    })),
    { name: 'photos', label: '现场照片', type: 'photos', isOptional: true },
    ...(takesFees[kind] ? [feesField(visit)] : []),
    { name: 'remark', label: '备注', type: 'textarea', isOptional: true },
  ],
  actions: () => ({
    提交验机结果(visit) {
      const machine = machineOf(visit)
      if (!machine) throw new Refusal(404, '设备不存在')
      const faults = parts.filter((part) => visit.value(part) === 'fault')
      const step = { kind, noticeId: noticeOf(visit), machine }
      const record = inspect(visit, step, {
        faults,
        remark: visit.value('remark'),
        photos: visit.photos(),
        fees: feesIn(visit.values.fees),
      })
      const cached = kind === 'outbound' ? cacheSteps(visit, record.id, faults.length) : []
      return [...cached, ...kinds[kind].events.map((key) => tell(key)), back]
    },
  }),
})

const detailPaths = (path: string) =>
  path === '/warehousing/check'
    ? '/warehousing/detail'
    : path.replace(/check$/, 'check-detail').replace(/inspection$/, 'inspectiondetail')

/** What somebody has found, and where. */
const findings = (visit: Visit, place: string, record: Inspection): Row[] => [
  [`${place}验机结果`, record.faults.length ? `${record.faults.join('、')}异常` : '全部正常'],
  ['附加费用', record.fees.map(feeText).join('；')],
  ['现场照片', photosView(visit, record.photos)],
  ['备注', record.remark],
  ['验机人', record.inspector],
  ['验机时间', record.time],
]

/** What was found at an excavator on its site: its entry opens the page of the yard. */
function foundOnSite(visit: Visit) {
  const machine = machineOf(visit)
  const isOpened = visit.path.endsWith('/outboundinspectiondetail')
  return isOpened && machine && inspectionOf('enter', noticeOf(visit), machine.id)
}

/** Shows what was found. A machine that nobody has looked over yet can be inspected there and then. */
const detailForm = (kind: PageKind): PageForm => {
  const form = inspectionForm(kind)
  const isOpen = (visit: Visit) => !recordOf(kind, visit) && visit.param('readonly') !== '1'
  return {
    title: `${form.title}详情`,
    paths: form.paths.map(detailPaths),
    about(visit) {
      const [record, later] = [recordOf(kind, visit), foundOnSite(visit)]
      return [
        ...about(visit),
        ...(record ? findings(visit, '', record) : [['验机结果', '未验机'] as Row]),
        ...(later ? findings(visit, '进场', later) : []),
      ]
    },
    fields: (visit) => (isOpen(visit) ? (form.fields?.(visit) ?? []) : []),
    actions: (visit) => (isOpen(visit) ? (form.actions?.(visit) ?? {}) : {}),
  }
}

export const inspectionForms = (Object.keys(kinds) as PageKind[]).flatMap((kind) => [
  inspectionForm(kind),
  detailForm(kind),
])
