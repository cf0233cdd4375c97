import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { Apis } from '@/services/apis'
import type { FreightReply } from '@/services/apis/types'
import { provideNavigation } from '@/services/context'
import type { AppNavigation } from '@/services/context'
import { eventEmitter } from '@/services/events'
import { InputLogisticsFee } from './InputLogisticsFee'
import { canCalculateFor } from './useFreight'
import type { FreightChange, FreightQuery } from './useFreight'

const machines = [{ spuId: 1, num: 4 }]
const hint = /^暂不支持运费计算/

const onChange = jest.fn<void, [FreightChange]>()
const request = jest.fn<Promise<FreightReply>, [unknown?]>()
beforeEach(() => {
  jest.resetAllMocks()
  jest.spyOn(Apis.business, 'getOutboundAddressCount').mockResolvedValue(1)
})

const rules = { standardFreightCost: true }

function Freight(query: FreightQuery & { merchantRuleConfig?: object }) {
  const [value, setValue] = useState<FreightChange['value']>('')
  const change = (made: FreightChange) => {
    onChange(made)
    setValue(made.value)
  }
  return (
    <InputLogisticsFee
      aria-label="运费"
      merchantRuleConfig={rules}
      devices={machines}
      request={request}
      {...query}
      value={value}
      onChange={change}
    />
  )
}

const ask = () => act(async () => fireEvent.press(screen.getByText('查询运费')))

it.each([
  [[20, 10], true],
  [[20, 11], false],
  [['30', null], true],
  [[], true],
])('machines %j: calculated %s', (counts, isPossible) =>
  expect(canCalculateFor(counts.map((num) => ({ num: num as number })))).toBe(isPossible),
)

it('leaves typing to the user once the server cannot tell the freight', async () => {
  render(<Freight entryDate={1} />)
  const input = screen.getByLabelText('运费')
  fireEvent.changeText(input, '80')
  expect(onChange).not.toHaveBeenCalled()

  request.mockRejectedValue(new Error('计算服务忙'))
  await ask()
  expect(onChange).toHaveBeenLastCalledWith({ value: '', data: { freightInputType: 0 } })
  expect(screen.getByText(hint)).toBeVisible()
  fireEvent.changeText(input, '80')
  expect(onChange).toHaveBeenLastCalledWith({ value: '80', data: { freightInputType: 0 } })

  // Other machines can be calculated, and then these too.
  screen.rerender(<Freight entryDate={1} devices={[{ num: 2 }]} />)
  screen.rerender(<Freight entryDate={1} />)
  expect(screen.queryByText(hint)).toBeNull()
})

it('calculates once for each new date, not for other machines', async () => {
  request.mockResolvedValue({ calcSuccess: true, freight: 590 })
  const { rerender } = render(<Freight auto entryDate={1} />)
  await act(async () => undefined)
  expect(onChange).toHaveBeenCalledWith({ value: 590, data: { freightInputType: 1 } })
  await act(async () => rerender(<Freight auto entryDate={1} devices={[{ num: 2 }]} />))
  expect(request).toHaveBeenCalledTimes(1)
  await act(async () => rerender(<Freight auto entryDate={2} devices={[{ num: 2 }]} />))
  expect(request).toHaveBeenCalledTimes(2)
  await act(async () => rerender(<Freight auto entryDate={3} inputOnly />))
  expect(request).toHaveBeenCalledTimes(2)
})

it('keeps what is typed while the server still calculates', async () => {
  let answer = (_: FreightReply): void => undefined
  request.mockImplementation(() => new Promise((done) => (answer = done)))
  render(<Freight entryDate={1} merchantRuleConfig={{}} />)
  await ask()
  fireEvent.changeText(screen.getByLabelText('运费'), '80')
  await act(async () => answer({ calcSuccess: true, freight: 590 }))
  expect(onChange.mock.lastCall).toEqual([{ value: '80', data: { freightInputType: 0 } }])
})

it.each<[string, FreightQuery]>([
  ['the merchant brings them himself', { inputOnly: true }],
  ['other machines', { devices: [{ spuId: 1, num: 5 }] }],
  ['another site', { projectId: 2 }],
])('drops the freight once it is for something else: %s', async (_, change) => {
  let answer = (_: FreightReply): void => undefined
  request.mockImplementation(() => new Promise((done) => (answer = done)))
  render(<Freight entryDate={1} />)
  await ask()
  screen.rerender(<Freight entryDate={1} {...change} />)
  await act(async () => answer({ calcSuccess: true, freight: 590 }))
  expect(onChange).not.toHaveBeenCalled()
})

it('calculates from the places that were chosen for this form, not for others that are open', async () => {
  provideNavigation({
    navigate: () => undefined,
    getState: () => undefined,
  } as Partial<AppNavigation> as AppNavigation)
  jest.spyOn(Apis.business, 'getOutboundAddressCount').mockResolvedValue(2)
  request.mockResolvedValue({ calcSuccess: true, freight: 590 })
  render(<Freight entryDate={1} />)
  render(<Freight entryDate={1} />)
  await ask()
  await act(async () => eventEmitter.emit('H5_QUERY_MUITI_ADDRESS_TO_INPUTLOGISTICSFEE', 'yard'))
  expect(request.mock.calls).toEqual([['yard']])
})

it('drops the freight of an older query', async () => {
  const replies: ((reply: FreightReply) => void)[] = []
  request.mockImplementation(() => new Promise((answer) => replies.push(answer)))
  const { rerender } = render(<Freight auto entryDate={1} />)
  await act(async () => rerender(<Freight auto entryDate={2} />))
  await act(async () => replies[1]?.({ calcSuccess: true, freight: 200 }))
  await act(async () => replies[0]?.({ calcSuccess: true, freight: 100 }))
  expect(onChange.mock.calls).toEqual([[{ value: 200, data: { freightInputType: 1 } }]])
})
