import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { RowsFreshness } from '@/kit/hooks/useFreshness'
import { OverlayHost } from '@/kit/overlays/OverlayHost'
import { FooterButtonBar } from './FooterButtonBar'

const pressed = jest.fn()
const buttonsOf = (titles: string) =>
  titles.split('').map((title) => ({ title, onPress: () => pressed(title) }))
const show = (titles: string) => (
  <>
    <FooterButtonBar buttonList={buttonsOf(titles)} />
    <OverlayHost />
  </>
)
const menu = () => screen.queryAllByRole('menuitem')

beforeEach(() => pressed.mockReset())

test('folds what comes before the last three, and closes the menu with its action', () => {
  render(show('ABCDE'))
  fireEvent.press(screen.getByText('更多'))
  expect(menu()).toHaveLength(2)
  fireEvent.press(screen.getByText('A'))
  expect(pressed).toHaveBeenCalledWith('A')
  expect(menu()).toHaveLength(0)
  expect(screen.getByText('更多')).toBeTruthy()
})

test('a button that does not fit is reached by the menu, until other buttons come', () => {
  const { rerender } = render(show('ABC'))
  expect(screen.queryByText('更多')).toBeNull()
  const layout = { nativeEvent: { layout: { x: -12, y: 0, width: 80, height: 32 } } }
  act(() => void fireEvent(screen.getByText('A'), 'layout', layout))
  fireEvent.press(screen.getByText('更多'))
  expect(menu()).toHaveLength(1)
  rerender(show('DEF'))
  expect(screen.queryByText('更多')).toBeNull()
})

test('a record that could not be loaded is asked for in the row, whatever hides in the menu', () => {
  const reload = jest.fn()
  const buttonList = buttonsOf('ABCDE').map((button) => ({ ...button, waits: /[AB]/.test(button.title) }))
  render(
    <RowsFreshness value={{ freshness: 'stale', reload }}>
      <FooterButtonBar buttonList={buttonList} />
    </RowsFreshness>,
  )
  fireEvent.press(screen.getByText('重新加载'))
  expect(reload).toHaveBeenCalledTimes(1)
})
