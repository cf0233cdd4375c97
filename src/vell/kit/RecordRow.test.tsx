import { draw, finger, type PhoneView } from '../../../scripts/tools/phoneViews'
import { act } from 'react'
import { Card } from './Card'
import { RowsFreshness, type Freshness } from './hooks/useFreshness'
import { RecordRow } from './RecordRow'
import { View } from './View'

const find = (views: PhoneView[], fits: (view: PhoneView['view']) => boolean): PhoneView | undefined =>
  views.map((each) => (fits(each.view) ? each : find(each.children, fits))).find(Boolean)

beforeEach(() => void jest.useFakeTimers())
afterEach(() => {
  act(() => jest.runAllTimers())
  jest.useRealTimers()
})

test('who presses a button that waits does not open the card behind it', () => {
  const open = jest.fn()
  const press = (freshness: Freshness) => {
    const screen = draw(
      <RowsFreshness value={{ freshness, reload: open }}>
        <Card onPress={open}>
          <RecordRow>
            <View />
          </RecordRow>
        </Card>
      </RowsFreshness>,
    )
    // There the finger lands while the buttons take no touches.
    const { down, up } = finger(
      find(screen(), ({ pointerEvents }) => pointerEvents === 'box-only') ?? screen()[0],
    )
    down(300, 20)
    up(300, 20)
    act(() => jest.runAllTimers())
  }
  press('renewing')
  expect(open).not.toHaveBeenCalled()
  press('fresh')
  expect(open).toHaveBeenCalledTimes(1)
})
