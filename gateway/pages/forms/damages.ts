import { billDamage, damageOrder } from '../../damageOrders'
import { Refusal } from '../../refusal'
import { damages } from '../../seed/damages'
import { machines } from '../../seed/machines'
import { back, type PageForm, type Step, type Visit } from '../pageForm'

const damageOf = (visit: Visit) => {
  const damage = visit.find(damages, visit.param('id'))
  if (!damage) throw new Refusal(404, '定损单不存在')
  return damage
}

/** The app has a form for it, which takes the page's place: the page would still show the old amount. */
const edit = (visit: Visit): Step[] => [
  {
    type: 'replace',
    data: {
      routeType: 'NATIVE',
      uri: '/repair/identify-damage-form',
      defaultValue: damageOrder(damageOf(visit)),
    },
  },
]

function confirm(visit: Visit): Step[] {
  billDamage(damageOf(visit))
  return [back]
}

export const damageForms: PageForm[] = [
  {
    title: '定损详情',
    paths: ['/v2/pages/repair/identify-damage-detail', '/v2/pages/repair/identify-damage-detail-lift'],
    about(visit) {
      const { machineId, amount, billedOn, lines } = damageOf(visit)
      return [
        ['设备自编号', machines.get(machineId).selfNo],
        ['定损金额', amount === undefined ? '待定损' : `${amount.toFixed(2)}元`],
        ['维修项', lines?.bomItems?.map(({ repairPartName, num }) => `${repairPartName}x${num}`).join('、')],
        ['状态', billedOn ? '已确认，计入客户账单' : '待确认'],
      ]
    },
    actions(visit) {
      const { billedOn, amount } = damageOf(visit)
      if (billedOn) return {}
      return amount === undefined ? { 去定损: edit } : { 确认定损: confirm, 编辑: edit }
    },
  },
]
