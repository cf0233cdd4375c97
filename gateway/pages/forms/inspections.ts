import { machinesAtHand } from '../../machinesAtHand'
import { Refusal } from '../../refusal'
import { inspectionOf, inspections, type InspectionKind } from '../../seed/inspections'
import { models } from '../../seed/models'
import { now } from '../../time'
import { back, tell, type PageForm, type Step, type Visit } from '../pageForm'

type Kind = { title: string; paths: string[]; events: string[] }

const kinds: Record<InspectionKind, Kind> = {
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
  reorganize: {
    title: '整备验机',
    paths: ['/v2/pages/reorganize/check'],
    events: ['REFRESH_REORGANIZED_ORDER'],
  },
}

const parts = ['外观', '轮胎履带', '液压系统', '电气系统', '安全装置']

const machineOf = (visit: Visit) =>
  machinesAtHand(visit).find(({ id }) => id === visit.param('deviceInstanceId'))
const noticeOf = (visit: Visit) =>
  ['noticeId', 'ticketId', 'reorganizeDetailId', 'id'].map(visit.param).find(Boolean) ?? ''

function recordOf(kind: InspectionKind, visit: Visit) {
  const machine = machineOf(visit)
  return (
    visit.find(inspections, visit.param('checkRecordId')) ??
    (machine && inspectionOf(kind, noticeOf(visit), machine.id))
  )
}

const about = (visit: Visit): [string, string | undefined][] => {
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

const inspectionForm = (kind: InspectionKind): PageForm => ({
  title: kinds[kind].title,
  paths: kinds[kind].paths,
  about,
  fields: () => [
    ...parts.map((part) => ({
      name: part,
      label: part,
      options: [
        ['normal', '正常'],
        ['fault', '异常'],
      ] as [string, string][],
    })),
    { name: 'photos', label: '现场照片', type: 'photos', isOptional: true },
    { name: 'remark', label: '备注', type: 'textarea', isOptional: true },
  ],
  actions: () => ({
    提交验机结果(visit) {
      const machine = machineOf(visit)
      if (!machine) throw new Refusal(404, '设备不存在')
      const faults = parts.filter((part) => visit.value(part) === 'fault')
      const record = inspections.add({
        kind,
        machineId: machine.id,
        merchantId: machine.merchantId,
        noticeId: noticeOf(visit),
        faults,
        remark: visit.value('remark'),
        photos: visit.photos(),
        inspector: visit.account.name,
        time: now(),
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

/** Shows what was found. A machine that nobody has looked over yet can be inspected there and then. */
const detailForm = (kind: InspectionKind): PageForm => {
  const form = inspectionForm(kind)
  const isOpen = (visit: Visit) => !recordOf(kind, visit) && visit.param('readonly') !== '1'
  return {
    title: `${form.title}详情`,
    paths: form.paths.map(detailPaths),
    about(visit) {
      const record = recordOf(kind, visit)
      if (!record) return [...about(visit), ['验机结果', '未验机']]
      return [
        ...about(visit),
        ['验机结果', record.faults.length ? `${record.faults.join('、')}异常` : '全部正常'],
        ['备注', record.remark],
        ['验机人', record.inspector],
        ['验机时间', record.time],
      ]
    },
    fields: (visit) => (isOpen(visit) ? (form.fields?.(visit) ?? []) : []),
    actions: (visit) => (isOpen(visit) ? (form.actions?.(visit) ?? {}) : {}),
  }
}

export const inspectionForms = (Object.keys(kinds) as InspectionKind[]).flatMap((kind) => [
  inspectionForm(kind),
  detailForm(kind),
])
