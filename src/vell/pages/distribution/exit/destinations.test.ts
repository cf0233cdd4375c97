import {
  gapOf,
  needsOfExit,
  openDestination,
  pickedDestination,
  roomAt,
  sentDestinations,
  withoutGoneTypes,
} from './destinations'
import type { Destination } from './destinations'

const lines = [
  { customerSellItemId: 'a', count: 3 },
  { customerSellItemId: 'b', count: 1 },
]
const to = (locationId: number, a: number, b = 0): Destination => ({
  existLocation: { locationId, locationType: 2 },
  dispatchDevices: [
    { customerSellItemId: 'a', rentingNum: 2, num: a },
    { customerSellItemId: 'b', rentingNum: 1, num: b },
  ],
})

test.each<[string, Destination[], number]>([
  ['nothing is settled', [openDestination(lines)], 1],
  ['only the second place gets machines', [to(1, 0), to(2, 2)], 1],
  ['no place gets any', [to(1, 0), pickedDestination(null)], 2],
  ['some are left over', [to(1, 2)], -2],
  ['all have a place', [to(1, 2, 1), to(2, 1)], 0],
])('the gap when %s', (_, destinations, gap) =>
  expect(gapOf(destinations, needsOfExit(lines, destinations))).toBe(gap),
)

test('no more machines go to a place than are on rent there, or than are left', () => {
  const destinations = [to(1, 2), to(2, 0)]
  const needs = needsOfExit(lines, destinations)
  expect(
    destinations.map(({ dispatchDevices }) => dispatchDevices.map((device) => roomAt(needs, device))),
  ).toEqual([
    [2, 1],
    [1, 1],
  ])
  expect(sentDestinations([...destinations, openDestination(lines)])).toEqual([
    { locationId: 1, locationType: 2, dispatchDevices: [{ customerSellItemId: 'a', num: 2 }] },
  ])
})

test('a place that is picked again keeps its machines, and offers a type that is newly to leave', () => {
  const held = withoutGoneTypes([to(1, 2)], { toBeDispatchDevices: [lines[0]!] })[0]
  const answer = (locationId: number) => ({ ...to(locationId, 0), dispatchDevices: lines })
  const numbers = (place: Destination) => place.dispatchDevices.map(({ num }) => num)
  expect(numbers(pickedDestination(answer(1), held))).toEqual([2, undefined])
  expect(numbers(pickedDestination(answer(2), held))).toEqual([undefined, undefined])
})

test('a type that has left the exit goes nowhere', () => {
  const destinations = withoutGoneTypes([to(1, 2, 1), to(2, 0, 1)], { toBeDispatchDevices: [lines[0]!] })
  expect(sentDestinations(destinations)).toEqual([
    { locationId: 1, locationType: 2, dispatchDevices: [{ customerSellItemId: 'a', num: 2 }] },
  ])
})
