import { Refusal } from '../../refusal'
import { knownAs, machines } from '../../records/machines'
import { orders } from '../../records/orders'
import { projects } from '../../records/projects'
import { suspensions } from '../../records/suspensions'
import { tell, type PageForm, type Step, type Visit } from '../pageForm'

function confirm(visit: Visit): Step[] {
  const suspension = visit.find(suspensions, visit.value('id'))
  if (!suspension || suspension.isConfirmed) throw new Refusal(409, '该申请已处理，请重新打开')
  suspensions.update(suspension, { isConfirmed: true })
  return [tell('REFRESH_HOME'), { type: 'open', data: '' }]
}

const waiting = (visit: Visit) => visit.list(suspensions).filter(({ isConfirmed }) => !isConfirmed)

export const suspensionForms: PageForm[] = [
  {
    title: '报停',
    paths: ['/v2/pages/suspension/list'],
    about(visit) {
      const rows = visit.list(suspensions).map((suspension): [string, string] => {
        const { orderId, machineId, from, days, isConfirmed } = suspension
        const site = projects.get(orders.get(orderId).projectId).name
        const state = isConfirmed ? '已确认，停工期间不计费' : '待确认'
        return [knownAs(machines.get(machineId)), `${site}，自 ${from} 起停工 ${days} 天，${state}`]
      })
      return rows.length ? rows : [['报停', '暂无申请']]
    },
    fields: (visit) => [
      {
        name: 'id',
        label: '待确认的设备',
        options: waiting(visit).map(({ id, machineId }) => [id, knownAs(machines.get(machineId))]),
      },
    ],
    actions: (visit) => (waiting(visit).length ? { 确认报停: confirm } : {}),
  },
]
