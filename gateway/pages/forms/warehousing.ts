import { swapMachines } from '../../business/notices/swapMachine'
import { Refusal } from '../../refusal'
import { standOf } from '../../business/machines/yards'
import { inspectionOf } from '../../records/inspections'
import { machines } from '../../records/machines'
import { models, skuOf } from '../../records/models'
import { notices } from '../../records/notices'
import { back, tell, type PageForm, type Step, type Visit } from '../pageForm'

/** Opens a screen of the app in place of this page. */
const toScreen = (uri: string, params: object): Step[] => [
  { type: 'replace', data: { routeType: 'NATIVE', uri, ...params } },
]

const noticeIdOf = (visit: Visit) => visit.param('noticeId') || visit.param('ticketId')

const noticeOf = (visit: Visit) => {
  const notice = visit.find(notices, noticeIdOf(visit))
  if (!notice) throw new Refusal(404, '通知单不存在')
  return notice
}

/** What may go in the place of a chosen machine: one of the same model that stands free. */
const replacements = (visit: Visit) =>
  visit
    .list(machines)
    .filter(({ status, modelId }) => status === 'leaveUnused' && skuOf(modelId) === visit.param('skuId'))

const machineOf = (visit: Visit) => visit.find(machines, visit.param('deviceInstanceId'))

const changeDevice: PageForm = {
  title: '更换设备',
  paths: ['/v2/pages/fulfillment/outboundchangedevice'],
  about: (visit) => {
    const machine = machineOf(visit)
    return [
      ['设备名称', machine && models.get(machine.modelId).name],
      ['原设备编号', machine?.factoryNo],
      ['可更换设备', replacements(visit).length ? undefined : '暂无同型号的空闲设备'],
    ]
  },
  fields: (visit) => [
    {
      name: 'replacement',
      label: '更换为',
      options: replacements(visit).map((machine) => [
        machine.id,
        `${machine.factoryNo}（${standOf(machine).name}）`,
      ]),
    },
  ],
  actions: (visit) => (replacements(visit).length ? { 确认更换: change } : {}),
}

function change(visit: Visit): Step[] {
  const [notice, machine] = [noticeOf(visit), machineOf(visit)]
  const chosen = replacements(visit).find(({ id }) => id === visit.value('replacement'))
  if (!chosen) throw new Refusal(400, '所选设备已被占用，请重新选择')
  if (!machine || !notice.machineIds.includes(machine.id)) throw new Refusal(404, '设备不在该通知单内')
  if (notice.stage !== 'outbound' || inspectionOf('outbound', notice.id, machine.id)) {
    throw new Refusal(400, '设备已验机，不能更换')
  }
  swapMachines(notice, [[machine.id, chosen.id]])
  return [tell('REFRESH_STOCK_DEVICE_DETAIL'), back]
}

export const warehousingForms: PageForm[] = [
  changeDevice,
  {
    title: '签收入库',
    paths: ['/v2/pages/warehousing/enter-warehouse'],
    arrival: (visit) => toScreen('/order/enter-warehouse-list', { noticeId: noticeIdOf(visit) }),
  },
  {
    title: '入库详情',
    paths: ['/v2/pages/warehousing/sign-detail', '/warehousing/sign-detail'],
    arrival: (visit) => toScreen('/order/enter-warehouse-sign-detail', { ticketId: noticeIdOf(visit) }),
  },
]
