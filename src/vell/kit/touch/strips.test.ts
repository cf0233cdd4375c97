/*
 * Tries `mayLeadBack` around its limits: 45 exceeds the way of 40, 60 the edge of 50, and iOS
 * ignores the right edge.
 */
import { Dimensions } from 'react-native'
import { mayLeadBack } from './strips'

test("where an iPhone's own swipe leads back, pages wait for it; from elsewhere they turn at once", () => {
  const { width } = Dimensions.get('window')
  const swipes = [
    [40, 15], // `gestureResponseDistance`
    [40, 45],
    [60, 15],
    [width - 10, -15],
  ] as const
  expect(swipes.map(([start, dx]) => mayLeadBack(start, dx))).toEqual([true, false, false, false])
})
