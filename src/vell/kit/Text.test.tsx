import { act, render, screen } from '@testing-library/react-native'
import { Dimensions, StyleSheet, View } from 'react-native'
import { loadLayout } from '../../../scripts/tools/layOut'
import { css } from './css'
import { Text } from './Text'
import { TextSize } from './TextSize'

const setTextSize = (fontScale: number) =>
  act(() => Dimensions.set({ window: { width: 375, height: 812, scale: 2, fontScale } }))

const sizes = () =>
  screen.getAllByTestId('text').map(({ props }) => {
    const { fontSize, lineHeight } = StyleSheet.flatten(props.style)
    return lineHeight ? `${fontSize}/${lineHeight}` : `${fontSize}`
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
  expect(sizes()).toEqual(['20/30', '10', '20/30', '10'])
  setTextSize(2)
  expect(sizes()).toEqual(['26/39', '13', '20/30', '10'])
  setTextSize(1)
  expect(sizes()).toEqual(['20/30', '10', '20/30', '10'])
})

test('texts change with the density of the screen, since Android draws only those anew', () => {
  const drawn = () => screen.getByTestId('text').props as object
  setTextSize(1)
  render(
    <TextSize>
      <Text testID="text">台</Text>
    </TextSize>,
  )
  const before = drawn()
  act(() => Dimensions.set({ window: { width: 375, height: 812, scale: 3, fontScale: 1 } }))
  expect(drawn()).not.toEqual(before)
})

test('all runs share the height that the largest wants, since a phone cuts off what is higher than the first one', () => {
  render(
    <>
      <Text testID="text" style={{ fontSize: 12 }}>
        待收款：
        <>
          <Text testID="text" style={{ fontSize: 24 }}>
            100
          </Text>
        </>
      </Text>
      <Text
        testID="text"
        style={{ fontSize: 12 }}
        highlightedTexts={['3']}
        highlightedStyle={{ fontSize: 20, lineHeight: 24 }}
      >
        已选3个
      </Text>
    </>,
  )
  expect(sizes()).toEqual(['12/36', '24', '12/24'])
})

test('a text names its weight, since Android cuts off others once its letters are set to bold; runs take it over', () => {
  render(
    <>
      <Text testID="text">¥1200</Text>
      <Text testID="text" style="text-600">
        ¥<Text testID="text">1200</Text>
      </Text>
    </>,
  )
  const weights = screen
    .getAllByTestId('text')
    .map(({ props }) => StyleSheet.flatten(props.style).fontWeight as unknown)
  expect(weights).toEqual(['400', '600', undefined])
})

test('a phone has room for all lines of a text wherever it stands, and what follows keeps its place', async () => {
  const layOut = await loadLayout()
  const styles = ['', 'pa-8', 'pb-2 ph-4'].flatMap((style) => Array<string>(50).fill(style))
  render(
    <View>
      <View style={{ gap: 0.4 }}>
        {styles.map((style, index) => (
          <Text key={index} style={css(style, { lineHeight: 20 })}>
            线索
          </Text>
        ))}
      </View>
    </View>,
  )
  const { texts } = layOut(screen.toJSON())
  expect(texts.filter(({ lacksLine }) => lacksLine)).toEqual([])
  const height = 150 * 20 + 50 * 16 + 50 * 2 + 149 * 0.4
  expect(Math.abs(texts.at(-1)!.bottom - height)).toBeLessThan(1)
})
