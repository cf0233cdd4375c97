import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Modal } from '@/kit/overlays/Modal'
import type { OrderListItem, ProjectRecord, VisitRecord } from '@/services/apis/types'
import { provideNavigation } from '@/services/context'
import type { AppNavigation } from '@/services/context'
import { eventEmitter } from '@/services/events'
import { sendThrough } from '@/services/request/endpoint'
import { sleep } from '@/services/sleep'
import { OrderCard } from './order/OrderCard'
import { ProjectCard } from './project/ProjectCard'
import { LeadVisitCard } from './visit/LeadVisitCard'

const opened = jest.fn()
provideNavigation({ push: opened } as Partial<AppNavigation> as AppNavigation)
beforeEach(() => opened.mockClear())

const visit: VisitRecord = { id: 3, visitType: 'VISIT', visitObjectName: '周小龙', salesBdName: '李明' }

it.each<[string, VisitRecord, boolean | undefined, string, boolean]>([
  ['an own visit', visit, undefined, '周小龙', true],
  ['an own visit among others’ records', visit, false, '周小龙', false],
  ['a visit with a manager', { ...visit, visitType: 'AC_VISIT' }, undefined, '李明', false],
])('%s names whom it was with, and is deleted only by its owner', (_, data, readOnly, name, canDelete) => {
  render(<LeadVisitCard data={data} readOnly={readOnly} />)
  expect(screen.getByText(name)).toBeTruthy()
  expect(Boolean(screen.queryByText('删除跑动'))).toBe(canDelete)
})

test('a visit is deleted after a question; after a refusal the list comes anew, and it can be tried again', async () => {
  const answers = [new Error('系统繁忙'), null]
  const sent = jest.fn()
  sendThrough(async (url, method, _, data) => {
    sent(data)
    const answer = answers.shift()
    if (answer) throw answer
    return answer
  })
  const heard: unknown[] = []
  const listeners = [
    eventEmitter.addListener('toast', ({ text }) => void heard.push(text)),
    eventEmitter.addListener('change:lead', (change) => void heard.push(change)),
  ]
  render(
    <>
      <LeadVisitCard data={visit} index={2} />
      <Modal.Provider />
    </>,
  )
  const remove = async () => {
    await act(async () => fireEvent.press(screen.getByText('删除跑动')))
    expect(screen.getByText('确认删除跑动“周小龙”吗？')).toBeTruthy()
    await act(async () => fireEvent.press(screen.getByText('确定')))
  }
  const change = { index: 2, data: visit }
  await remove()
  expect(heard.splice(0)).toEqual([change, '删除失败'])
  await act(() => sleep(300))
  await remove()
  expect(heard).toEqual(['删除成功', change])
  expect(sent.mock.calls).toEqual([[{ id: 3 }], [{ id: 3 }]])
  expect(opened).not.toHaveBeenCalled()
  for (const { remove } of listeners) remove()
})

it.each<[OrderListItem, string[], string[]]>([
  [
    {
      sourceType: 1,
      deviceLabel: '租赁设备',
      devicesRequirements: [{ customerSellItemName: '剪叉车', num: 2 }],
    },
    ['Quarlo订单', '租赁设备：', '剪叉车 ×2'],
    [],
  ],
  [
    { sourceType: 2, deviceLabel: '租赁设备' },
    ['租赁设备', '租赁到期日：-', '预计进场时间：'],
    ['Quarlo订单'],
  ],
])('an order says %p', (data, shown, hidden) => {
  render(<OrderCard data={data} />)
  for (const text of shown) expect(screen.getByText(text)).toBeTruthy()
  for (const text of hidden) expect(screen.queryByText(text)).toBeNull()
})

test('a project shows what is known of it, and hands all of it to its detail', async () => {
  const odd: ProjectRecord = {
    id: 7,
    buildingCategoryIcon: 9,
    areaAddress: { addressTitle: '光谷' },
    tagList: [{ tagName: '逾期' }, { tagName: '重点' }],
  }
  render(<ProjectCard data={odd} readOnly={false} />)
  for (const text of ['-', '光谷', '逾期', '重点']) expect(screen.getByText(text)).toBeTruthy()
  expect(screen.queryByLabelText('重点工程')).toBeNull()
  await act(async () => fireEvent.press(screen.getByText('光谷')))
  expect(opened).toHaveBeenCalledWith('/project/detail', { ...odd, readOnly: false })
  screen.rerender(<ProjectCard data={{ ...odd, markStatus: 1 }} />)
  expect(screen.getByLabelText('重点工程')).toBeTruthy()
})
