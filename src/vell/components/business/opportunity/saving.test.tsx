import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native'
import { OverlayHost } from '@/kit/overlays/OverlayHost'
import type { BusinessSaveReply } from '@/services/apis/types'
import { spu } from '@/services/baseUtils'
import { RequestFailure } from '@/services/request/failure'
import { answerAdvisory } from './answerAdvisory'
import { useSaving } from './useSaving'

const lines = [
  { spuId: 1, taxMonthPrice: 900, taxDayPrice: 40 },
  { spuId: 2, taxMonthPrice: 800, taxDayPrice: 30, extInfo: '{"deviceTags":["干租","800元/月(含税)"]}' },
  { spuId: 2, taxMonthPrice: 700, taxDayPrice: 20 },
]

/** Answers the advisory as a form does, and tells what the form got and whether it goes on. */
async function advise(reply: BusinessSaveReply, marksFirst = false) {
  render(<OverlayHost />)
  const setLines = jest.fn()
  const outcome = jest.fn()
  const checkHandler = jest.fn().mockResolvedValue(undefined)
  await act(async () => {
    void answerAdvisory(reply, { lines, setLines, checkHandler, marksFirst }).then(
      () => outcome('goes on'),
      (error: Error) => outcome(`stops${error.message}`),
    )
  })
  const confirm = screen.queryByRole('button')
  if (confirm) await act(async () => void fireEvent.press(confirm))
  return { outcome: outcome.mock.calls[0]?.[0], lines: setLines.mock.calls[0]?.[0], checkHandler }
}

it('goes on after a notice, and leaves a described dialog the only one', async () => {
  expect(await advise({ toastFlag: true, toastContent: '价格偏低', toastType: 1 })).toMatchObject({
    outcome: 'goes on',
    lines: undefined,
  })
  screen.unmount()
  const toastBizVO = { title: '提示' }
  const both = await advise({ toastBizVO, toastFlag: true, toastContent: '价格偏低', toastType: 3 })
  expect(both.outcome).toBe('goes on')
  expect(both.checkHandler).toHaveBeenCalledWith(toastBizVO)
})

it.each([
  ['all lines of the machine', false, null],
  ['the first line, where each has terms of its own', true, 700],
])('stops with empty prices where they were refused: %s', async (_, marksFirst, last) => {
  const reply = { toastFlag: true, toastContent: '价格不合规', toastType: 3, nonCompliancePriceSpuIds: ['2'] }
  expect(await advise(reply, marksFirst)).toMatchObject({
    outcome: 'stops',
    lines: [
      lines[0],
      { taxMonthPrice: null, taxDayPrice: null, extInfo: '{"deviceTags":["干租"]}' },
      { taxMonthPrice: last },
    ],
  })
})

it('stops with the models that are left, and keeps all lines when nobody can tell which are', async () => {
  const reply = { toastFlag: true, toastContent: '型号已下架', toastType: 2 }
  const filterEnabled = jest.spyOn(spu, 'filterEnabled')
  filterEnabled.mockResolvedValueOnce([{ spuId: 1 }])
  expect(await advise(reply)).toMatchObject({ outcome: 'stops', lines: [{ spuId: 1 }] })
  screen.unmount()
  filterEnabled.mockResolvedValueOnce(undefined)
  expect(await advise(reply)).toMatchObject({ outcome: 'stops', lines: undefined })
})

it.each([
  ['a new record', {}, ['add', 'save']],
  ['a known one', { id: 5 }, ['save', 'save']],
  ['a copy', { id: 5, isCopy: true }, ['copy', 'save']],
])('never sends %s twice as a new one', async (_, options, expected) => {
  const sent: string[] = []
  const send = (name: string) => async (record: { id?: unknown }) => {
    sent.push(name)
    return { id: (record.id as number) ?? 9 }
  }
  const { result } = renderHook(() =>
    useSaving({
      ...options,
      add: send('add'),
      copy: send('copy'),
      save: send('save'),
      list: async () => null,
    }),
  )
  const first = await result.current({})
  const second = await result.current({})
  expect(sent).toEqual(expected)
  expect(second.id).toBe(first.id)
})

it.each([
  ['saves what has arrived although its answer was lost', [8], ['add', 'save 9']],
  ['adds again what has not arrived, though another one looks like it', [8, 9], ['add', 'add']],
  ['adds again where nobody knows what was there', undefined, ['add', 'add']],
])('%s', async (_, before, expected) => {
  const sent: string[] = []
  const wanted = { customerId: 1, projectId: 2, entryDate: '2027-01-05', devices: [{ spuId: 3, num: 4 }] }
  const add = async () => {
    sent.push('add')
    if (sent.length === 1) throw new RequestFailure('网络拥堵')
    return { id: 10 }
  }
  const save = async (record: { id?: unknown }) => {
    sent.push(`save ${String(record.id)}`)
    return null
  }
  const rows = [
    { ...wanted, id: 8, projectId: 5 },
    { ...wanted, id: 9, customerId: '1', entryDate: '2027-01-05 00:00:00' },
  ]
  const list = jest.fn(async () => ({ records: rows }))
  if (before) list.mockResolvedValueOnce({ records: rows.filter(({ id }) => before.includes(id)) })
  else list.mockRejectedValueOnce(new RequestFailure('网络拥堵'))
  const { result } = renderHook(() => useSaving({ add, copy: add, save, list }))
  await expect(result.current(wanted)).rejects.toThrow('网络拥堵')
  await result.current({ ...wanted, entryDate: '2027-02-01' })
  expect(sent).toEqual(expected)
})
