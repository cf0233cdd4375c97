import type { ReorganizeTicket, ReorganizeTicketItem } from '@/services/apis/types'
import { handlerName, shortName, taskTexts, timeTexts, tipSteps } from './ticketTexts'

test.each<[ReorganizeTicket, string]>([
  [{ status: 'WAIT_HANDLE', remainHours: 0 }, '距离要求整备结束还有0小时'],
  [{ status: 'WAIT_DISPATCH' }, '距离要求整备结束还有-'],
  [{ status: 'WAIT_HANDLE', remainHours: 0, remainOrDelay: true }, '整备已超时'],
  [{ status: 'HANDLED', remainOrDelay: true, timeTaken: '5小时' }, '整备耗时5小时'],
])('a ticket %j says how it stands with the time', (ticket, text) => {
  const { label, value } = timeTexts(ticket)
  expect(label + value).toBe(text)
})

test.each<[ReorganizeTicketItem, string, string]>([
  [{ opType: 'CLEAN', status: 'UN_FINISH', exceptionNum: 2 }, 'open', '清洗未完成'],
  [{ opType: 'CLEAN', status: 'FINISHED', exceptionNum: 2 }, 'faulty', '清洗完成，2个异常'],
  [{ opType: 'CHECK', status: 'FINISHED', exceptionNum: 0 }, 'fine', '检查完成'],
])('a task %j is told as %s', (item, state, text) => {
  expect(taskTexts(item)).toEqual({ state, text })
})

test('names are cut where they would push others away', () => {
  expect([shortName('八个字的设备名称'), shortName('九个字的设备名称呀')]).toEqual([
    '八个字的设备名称',
    '九个字的设备名称...',
  ])
  const nameOn = (status: string, processorName: string) => handlerName({ status, processorName })
  expect([nameOn('WAIT_HANDLE', '欧阳文斌'), nameOn('WAIT_HANDLE', '买买提江明')]).toEqual([
    '欧阳文斌',
    '买买提...',
  ])
  expect(nameOn('HANDLED', '买买提江明')).toBe('买买提江明')
})

test.each<[string | null | undefined, number]>([
  [undefined, 0],
  ['断电停机', 0],
  ['[1]', 0],
  ['{"contents":"断电"}', 0],
  ['{"contents":[null,{"title":"断电停机"}]}', 1],
])('tips %j make %d steps', (content, count) => {
  expect(tipSteps(content)).toHaveLength(count)
})

test('steps keep their order and are numbered with two digits', () => {
  const contents = [{ sort: 12, title: '冲洗', content: '自上而下' }, { sort: 1 }]
  expect(tipSteps(JSON.stringify({ contents }))).toEqual([
    { number: '12', title: '冲洗', text: '自上而下' },
    { number: '01', title: '', text: '' },
  ])
})
