import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native'
import { OverlayHost } from '@/kit/overlays/OverlayHost'
import type { BusinessSaveReply } from '@/services/apis/types'
import { spu } from '@/services/baseUtils'
import { underLoading } from '@/services/underLoading'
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
    void underLoading(() => answerAdvisory(reply, { lines, setLines, checkHandler, marksFirst })).then(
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
  expect(both.checkHandler).toHaveBeenCalledWith(toastBizVO, true)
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
    }),
  )
  const first = await result.current({})
  const second = await result.current({})
  expect(sent).toEqual(expected)
  expect(second.id).toBe(first.id)
})
