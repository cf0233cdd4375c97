import { isStray, noteChange } from './strayPress'

const list = { left: 0, right: 300, top: 100, bottom: 300 }
const inList = { x: 10, y: 200 }
const beside = { x: 10, y: 400 }

beforeEach(() => jest.useFakeTimers({ now: 0 }))
afterEach(() => jest.useRealTimers())

test.each([
  ['on a screen that has just come', undefined, 100, inList, true],
  ['that waited for a busy processor while the screen came', undefined, -400, inList, true],
  ['on a screen that can have been seen', undefined, 250, inList, false],
  ['on suggestions that have just come', list, 100, inList, true],
  ['beside them', list, 100, beside, false],
  ['on suggestions that can have been seen', list, 250, inList, false],
])('a press %s', (_, area, since, spot, expected) => {
  noteChange()
  jest.advanceTimersByTime(10_000)
  noteChange(area && (() => area))
  expect(isStray({ time: performance.now() + since, ...spot })).toBe(expected)
})
