import type { ExtraCostLine } from '@/services/apis/types'
import { money } from '@/services/money'
import { transferOwed } from '../../business/money/transferOwed'
import { billDamage, damageOrder, orderOfDamage } from '../../business/repairs/damageOrders'
import { Refusal } from '../../refusal'
import { damages } from '../../records/damages'
import { dictionaryName } from '../../records/dictionaries'
import { excavatorRepairs } from '../../records/excavatorRepairs'
import { knownAs, machines } from '../../records/machines'
import { back, type PageForm, type Step, type Visit } from '../pageForm'

const damageOf = (visit: Visit) => {
  const damage = visit.find(damages, visit.param('id'))
  if (!damage) throw new Refusal(404, '定损单不存在')
  return damage
}

/** Opens the app's own form in place of this page, which would still show the old amount afterwards. */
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
  const damage = damageOf(visit)
  billDamage(damage)
  const order = orderOfDamage(damage)
  if (order) transferOwed(order)
  return [back]
}

const amountText = (amount?: number) => (amount === undefined ? '待定损' : `${amount.toFixed(2)}元`)

const feeText = ({ additionType, amount, remark }: ExtraCostLine) => {
  const name = ['DAMAGE_ORDER_ADDITION_TYPE', 'DAMAGE_ORDER_EXIT_ADDITION_TYPE']
    .map((type) => dictionaryName(type, additionType))
    .find(Boolean)
  return `${name ?? ''}${money.print(amount)}元${remark ? `（${remark}）` : ''}`
}

const show = (visit: Visit): Step[] => [
  {
    type: 'push',
    data: {
      uri: `/v2/pages/repair/identify-damage-detail?id=${visit.value('id')}`,
      webview: '/single-webview',
    },
  },
]

export const damageForms: PageForm[] = [
  {
    title: '定损详情',
    paths: ['/v2/pages/repair/identify-damage-detail', '/v2/pages/repair/identify-damage-detail-lift'],
    about(visit) {
      const { machineId, amount, billedOn, lines } = damageOf(visit)
      return [
        ['设备', knownAs(machines.get(machineId))],
        ['定损金额', amountText(amount)],
        ['维修项', lines?.bomItems?.map(({ repairPartName, num }) => `${repairPartName}x${num}`).join('、')],
        ['附加费用', lines?.additionItems?.map(feeText).join('；')],
        ['状态', billedOn ? '已确认，计入客户账单' : amount === undefined ? '待定损' : '待确认'],
      ]
    },
    actions(visit) {
      const { billedOn, amount, repairId } = damageOf(visit)
      if (billedOn) return {}
      // An excavator's damage is what its repair has cost.
      if (excavatorRepairs.find(repairId)) return { 确认定损: confirm }
      return amount === undefined ? { 去定损: edit } : { 确认定损: confirm, 编辑: edit }
    },
  },
  {
    title: '定损',
    paths: ['/v2/pages/repair/identify-damage-list'],
    about: (visit) => (visit.list(damages).length ? [] : [['定损单', '暂无']]),
    fields: (visit) => [
      {
        name: 'id',
        label: '定损单',
        options: visit
          .list(damages)
          .map(({ id, machineId, amount }) => [
            id,
            `${knownAs(machines.get(machineId))} ${amountText(amount)}`,
          ]),
      },
    ],
    actions: (visit) => (visit.list(damages).length ? { 查看: show } : {}),
  },
]
