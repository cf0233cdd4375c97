import { render, screen } from '@testing-library/react-native'
import { StyleSheet, Text, type ViewStyle } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { Column } from './Column'
import { useInsets } from './parts/useInsets'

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
