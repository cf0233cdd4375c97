import { act, render, screen } from '@testing-library/react-native'
import { Dimensions, StyleSheet, Text, type ViewStyle } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { Column } from './Column'
import { css } from './css'
import { useInsets } from './hooks/useInsets'

const Insets = () => <Text>{JSON.stringify(useInsets())}</Text>

test('the bar at the side of a phone takes its room once, also from what lies over the whole window', () => {
  const insets = { top: 24, right: 84, bottom: 20, left: 0 }
  render(
    <SafeAreaInsetsContext value={insets}>
      <Column>
        <Insets />
        <Column testID="overlay" />
      </Column>
    </SafeAreaInsetsContext>,
  )
  screen.getByText(JSON.stringify({ ...insets, right: 0 }))
  const around = screen.getByTestId('overlay').parent?.parent?.parent
  expect(StyleSheet.flatten<ViewStyle>(around?.props.style)).toMatchObject({ paddingRight: 84 })
})

test('a phone that was opened like a book at the start is filled once it is closed', () => {
  const window = Dimensions.get('window')
  const turn = (width: number) => act(() => Dimensions.set({ window: { ...window, width } }))
  const widest = () => StyleSheet.flatten<ViewStyle>(screen.getByTestId('column').props.style).maxWidth
  css.init({ screen: { width: 375 } })
  turn(840)
  render(<Column testID="column" />)
  expect(widest()).toBe(375)
  turn(412)
  expect(widest()).toBeUndefined()
  turn(window.width)
})
