import { isAtCustomers, openRepairOf } from '../../business/repairs/openWork'
import { moveRepair } from '../../business/repairs/repairing'
import { Refusal } from '../../refusal'
import { staffOf } from '../../records/accounts'
import { machines } from '../../records/machines'
import { partsOf, repairs } from '../../records/repairs'
import { now } from '../../time'
import { back, tell, type PageForm, type Step, type Visit } from '../pageForm'

/** A customer's call about a machine that stands at his site. */
function report(visit: Visit): Step[] {
  const selfNo = visit.value('selfNo').trim().toUpperCase()
  const machine = visit.list(machines).find((row) => row.selfNo === selfNo)
  if (!machine?.orderId || !isAtCustomers(machine))
    throw new Refusal(404, '没有找到这台在场设备，请核对自编号')
  if (openRepairOf(machine)) throw new Refusal(400, '该设备已有未完成的维修工单')
  repairs.add({
    merchantId: machine.merchantId,
    machineId: machine.id,
    orderId: machine.orderId,
    status: 'WAIT_COMMUNICATION',
    type: 'INNER_HAS_OUTER',
    steps: [{ type: 'WAIT_COMMUNICATION', remark: '客户已报修，请尽快联系', createTime: now() }],
    report: {
      name: visit.value('name'),
      phone: visit.value('phone'),
      faults: [visit.value('fault')],
      remark: visit.value('remark'),
      photos: [],
    },
    items: [],
  })
  return [tell('REFRESH_REPAIR'), back]
}

const handedOut = (visit: Visit) =>
  visit.list(repairs).flatMap((repair) => {
    const { provider, status } = repair
    return provider && status === 'PROVIDER_REPAIRING' ? [{ repair, provider }] : []
  })

/** The next step of the merchant to whom a repair was handed: he sends a repairer, who then repairs. */
function goOn(visit: Visit): Step[] {
  const repair = visit.find(repairs, visit.value('id'))
  if (!repair?.provider || repair.status !== 'PROVIDER_REPAIRING') throw new Refusal(404, '维修工单不存在')
  const { provider } = repair
  if (provider.deliverer) {
    const [reporter] = staffOf(provider.merchantId)
    moveRepair(
      repair,
      'FINISHED',
      { type: 'FINISHED', remark: '维修商已修好' },
      {
        provider: { ...provider, status: 'FINISHED' },
        items: partsOf(repair.machineId, true),
        solution: reporter && {
          type: 'REPAIR',
          remark: '更换手柄和密封件后试机正常',
          sceneType: 'YES',
          planType: 'DELIVERER_SCENE_REPAIR',
          creatorId: reporter.id,
          time: now(),
        },
      },
    )
  } else {
    const deliverer = { name: '程师傅', phone: '13700009001' }
    repairs.update(repair, { provider: { ...provider, status: 'HANDLING', deliverer } })
  }
  return [back]
}

export const repairForms: PageForm[] = [
  {
    title: '新增报修',
    paths: ['/v2/pages/repair/create'],
    fields: (visit) => [
      // Whoever comes from a machine's page reports that one.
      {
        name: 'selfNo',
        label: '设备自编号',
        value: visit.find(machines, visit.param('id'))?.selfNo,
      },
      {
        name: 'fault',
        label: '故障类型',
        options: ['无法升降', '无法行走', '漏油', '其他'].map((text) => [text, text]),
      },
      { name: 'remark', label: '故障描述', type: 'textarea' },
      { name: 'name', label: '报修联系人' },
      { name: 'phone', label: '联系电话', type: 'tel' },
    ],
    actions: () => ({ 提交报修: report }),
  },
  {
    title: '报修管理',
    playsOthers: true,
    paths: ['/v2/pages/repair/list'],
    about: (visit) => (handedOut(visit).length ? [] : [['外派维修', '暂无']]),
    fields: (visit) => [
      {
        name: 'id',
        label: '维修商的下一步',
        options: handedOut(visit).map(({ repair, provider }) => [
          repair.id,
          `${machines.get(repair.machineId).selfNo} ${provider.deliverer ? '维修完毕' : '派出师傅'}`,
        ]),
      },
    ],
    actions: (visit) => (handedOut(visit).length ? { 确认: goOn } : {}),
  },
]
