import { finishWork, resultOf, workIn } from '../../business/repairs/readying'
import { machines } from '../../records/machines'
import { models } from '../../records/models'
import { photosView } from '../links'
import { back, tell, type PageForm, type Step, type Visit } from '../pageForm'

const tasks = {
  CLEAN: { name: '清洗设备', parts: ['机身外表', '平台', '底盘'], good: '已洗净', bad: '洗不掉' },
  CHECK: {
    name: '检查设备',
    parts: ['外观', '轮胎履带', '液压系统', '电气系统', '安全装置'],
    good: '正常',
    bad: '异常',
  },
}

const workOf = (visit: Visit) => workIn(visit, visit.param('reorganizeDetailId'))
const isOpen = (visit: Visit) => visit.path.endsWith('/check') && !resultOf(workOf(visit))

const changed = tell('REFRESH_REORGANIZED_ORDER')
/** Opens the page again, to show the result that a colleague has entered first. */
const showAgain: Step = { type: 'open', data: '' }

function submit(visit: Visit): Step[] {
  const work = workOf(visit)
  const faults = tasks[work.task].parts.filter((part) => visit.value(part) === 'fault')
  finishWork(visit, work, { faults, remark: visit.value('remark'), photos: visit.photos() })
  return [changed, back]
}

/** Where whoever makes a machine ready enters what he has found, and where everybody reads it. */
export const readyingForms: PageForm[] = [
  {
    title: '设备整备',
    paths: ['/v2/pages/reorganize/check', '/v2/pages/reorganize/check-detail'],
    about(visit) {
      const work = workOf(visit)
      const { selfNo, factoryNo, modelId } = machines.get(work.ticket.machineId)
      const { name, good, bad } = tasks[work.task]
      const { faults = [], photos, remark, inspector, time } = resultOf(work) ?? {}
      const { cause } = work.ticket
      return [
        ['任务', name],
        ['自编号', selfNo],
        ['出厂编号', factoryNo],
        ['设备名称', models.get(modelId).spuName],
        ['整备原因', [cause?.text, cause?.remark].filter(Boolean).join('，')],
        ['问题照片', photosView(visit, cause?.photos)],
        ['结果', time && (faults.length ? `${faults.join('、')}${bad}` : `全部${good}`)],
        ['现场照片', photosView(visit, photos)],
        ['备注', remark],
        ['完成人', inspector],
        ['完成时间', time],
      ]
    },
    fields(visit) {
      const { parts, good, bad } = tasks[workOf(visit).task]
      return [
        ...parts.map((part) => ({
          name: part,
          label: part,
          options: [
            ['normal', good],
            ['fault', bad],
          ] as [string, string][],
        })),
        { name: 'photos', label: '现场照片', type: 'photos', isOptional: true },
        { name: 'remark', label: '备注', type: 'textarea', isOptional: true },
      ]
    },
    actions: (visit) => (isOpen(visit) ? { 提交结果: submit } : {}),
    results: { 提交结果: () => [showAgain] },
    // A user who finds the task done already came from an outdated list, which is told to refresh.
    arrival: (visit) => (visit.path.endsWith('/check') && !isOpen(visit) ? [changed] : []),
  },
]
