import { act, render, screen } from '@testing-library/react-native'
import { Dimensions, StyleSheet } from 'react-native'
import { Text } from './Text'
import { TextSize } from './TextSize'

const setTextSize = (fontScale: number) =>
  act(() => Dimensions.set({ window: { width: 375, height: 812, scale: 2, fontScale } }))

const sizes = () =>
  screen.getAllByTestId('text').map(({ props }) => {
    const { fontSize, lineHeight } = StyleSheet.flatten(props.style)
    return `${fontSize}/${lineHeight}`
  })

test('letters and lines grow together, also while the app runs, and no further than the screens hold', () => {
  const inner = (
    <Text testID="text" style={{ fontSize: 10 }}>
      台
    </Text>
  )
  setTextSize(1)
  render(
    <TextSize>
      <Text testID="text" style={{ fontSize: 20, lineHeight: 30 }}>
        3{inner}
      </Text>
      <Text testID="text" allowFontScaling={false} style={{ fontSize: 20 }}>
        3{inner}
      </Text>
    </TextSize>,
  )
  expect(sizes()).toEqual(['20/30', '10/15', '20/30', '10/15'])
  setTextSize(2)
  expect(sizes()).toEqual(['26/39', '13/19.5', '20/30', '10/15'])
  setTextSize(1)
  expect(sizes()).toEqual(['20/30', '10/15', '20/30', '10/15'])
})
