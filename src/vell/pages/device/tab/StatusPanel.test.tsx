import { fireEvent, render, screen } from '@testing-library/react-native'
import { instant } from '@/services/instant'
import { storeGroups } from './statusGroups'
import { StatusPanel } from './StatusPanel'

test('fresh counts select the first group again, but not over what was selected while they were awaited', () => {
  const draw = (askedAt?: number) => <StatusPanel groups={storeGroups} askedAt={askedAt} phase="idle" />
  const { rerender } = render(draw())
  const awaited = instant()
  fireEvent.press(screen.getByRole('tab', { name: /在途/ }))
  rerender(draw(awaited))
  expect(screen.getByRole('tab', { name: /在途/ })).toBeSelected()
  rerender(draw(instant()))
  expect(screen.getByRole('tab', { name: /闲置/ })).toBeSelected()
})

test('a state opens its machines once it is known by which name they are asked for', () => {
  const onOpen = jest.fn()
  const counts = { leaveUnused: { count: 3, statusName: 'LEAVE_UNUSED' } }
  const draw = (known?: typeof counts) => (
    <StatusPanel groups={storeGroups} counts={known} phase={known ? 'idle' : 'loading'} onOpen={onOpen} />
  )
  const { rerender } = render(draw())
  fireEvent.press(screen.getByText('待租'))
  expect(onOpen).not.toHaveBeenCalled()
  rerender(draw(counts))
  fireEvent.press(screen.getByText('待租'))
  expect(onOpen).toHaveBeenCalledWith({ key: 'leaveUnused', label: '待租' })
})
