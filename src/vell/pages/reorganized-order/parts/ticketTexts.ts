import type { ReorganizeTicket, ReorganizeTicketItem } from '@/services/apis/types'
import { constants } from '@/services/constants'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { recordIn } from '@/services/recordIn'

const { status: statuses, opType: opTypes, itemStatus } = constants.reorganizedOrder

const longName = 8

export const shortName = (name?: string | null) =>
  name && name.length > longName ? `${name.slice(0, longName)}...` : name || '-'

/** On a card there is no room for a long name beside the tasks. */
export function handlerName({ status, processorName }: ReorganizeTicket) {
  const isCut = status !== statuses.HANDLED && (processorName?.length ?? 0) > 4
  return isCut ? `${processorName?.slice(0, 3)}...` : processorName || '-'
}

/** How much time is left for a ticket, or how long it took. */
export function timeTexts({ status, remainOrDelay, remainHours, timeTaken }: ReorganizeTicket) {
  if (status === statuses.HANDLED) return { label: '整备耗时', value: timeTaken || '-' }
  if (remainOrDelay) return { label: '整备', value: '已超时' }
  const hours = remainHours ?? undefined
  return { label: '距离要求整备结束还有', value: hours === undefined ? '-' : `${hours}小时` }
}

export const isFinished = ({ status }: ReorganizeTicketItem) => status === itemStatus.FINISHED

/** A card's word on a task, and whether all is well with it. */
export function taskTexts(item: ReorganizeTicketItem) {
  const work = item.opType === opTypes.CLEAN ? '清洗' : '检查'
  if (!isFinished(item)) return { state: 'open', text: `${work}未完成` } as const
  const faults = numberOf(item.exceptionNum)
  return faults > 0
    ? ({ state: 'faulty', text: `${work}完成，${faults}个异常` } as const)
    : ({ state: 'fine', text: `${work}完成` } as const)
}

export type TipStep = { number: string; title: string; text: string }

/** What is to be done before cleaning, from a JSON text that may be anything. */
export function tipSteps(content?: string | null): TipStep[] {
  const { contents } = recordIn(content)
  return listOf(Array.isArray(contents) ? contents : []).map((step, index) => {
    const { sort, title, content: text } = recordIn(step)
    return {
      number: String(sort ?? index + 1).padStart(2, '0'),
      title: String(title ?? ''),
      text: String(text ?? ''),
    }
  })
}
