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
