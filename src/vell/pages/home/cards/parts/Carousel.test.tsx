/*
 * Checks that after each automatic turn of a vertical carousel the page in sight has an offset of
 * 0 in React's own props. The native animation is replaced by one that ends at once with its
 * target value, and fake timers stand in for the pause.
 */
import { act, render, screen } from '@testing-library/react-native'
import { NativeModules, Text } from 'react-native'
import { wantsLessMotion } from '@/kit/motion/lessMotion'
import { Carousel } from './Carousel'

type Start = (id: number, node: number, config: { toValue: number }, onEnd: (end: object) => void) => void

/** Phones move it by themselves and tell React once they have ended. */
const startMoving: jest.MockedFunction<Start> = NativeModules.NativeAnimatedModule.startAnimatingNode

test('React has the page that has turned into sight where the phone shows it: else presses on it get lost', () => {
  jest.useFakeTimers()
  jest.mocked(wantsLessMotion).mockReturnValue(false)
  startMoving.mockImplementation((_id, _node, { toValue: value }, onEnd) => onEnd({ finished: true, value }))
  const names = ['甲', '乙', '丙']
  render(
    <Carousel
      vertical
      height={40}
      pages={names.map((name) => (
        <Text key={name}>{name}</Text>
      ))}
    />,
  )
  // The third turn wraps round to the first page; after the fourth, `turns` is 4 while the page
  // index is 1.
  for (const name of ['乙', '丙', '甲', '乙']) {
    act(() => jest.advanceTimersByTime(5000))
    expect(screen.getByText(name).parent?.parent?.props.style.transform).toEqual([{ translateY: 0 }])
  }
})
