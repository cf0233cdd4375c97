import { act, render } from '@testing-library/react-native'
import { Apis } from '@/services/apis'
import { eventEmitter } from '@/services/events'
import { ClueDefeatButton } from './ClueDefeatButton'

it('gives a lead up once, although its card lies under its detail', async () => {
  const defeat = jest.spyOn(Apis.clue, 'defeat').mockResolvedValue(null)
  render(
    <>
      <ClueDefeatButton id="7" />
      <ClueDefeatButton id="7" />
      <ClueDefeatButton id="8" />
    </>,
  )
  const value = { id: '14102', pid: '14101', inputValue: '无车' }
  await act(async () => eventEmitter.emit('defeat:7', { value }))
  expect(defeat.mock.calls).toEqual([
    [{ id: '7', defeatId: '14101', defeatSubId: '14102', defeatCauseDesc: '无车' }],
  ])
})
