/*
 * Feeds presses, changes and frame messages with chosen times into the module on a faked clock,
 * then reads its verdict on the newest press. Its variables outlive a case, so older presses and
 * changes are first outdated or replaced. The order of calls matters as much as the times: a press
 * is compared with the one noted just before it.
 */
import { renderHook } from '@testing-library/react-native'
import { isRepeated, isStray, noteChange, noteFrameMessage, notePress, useNoteRemoval } from './strayPress'

const list = { left: 0, right: 300, top: 100, bottom: 300 }
const inList = { x: 10, y: 200 }
/**
 * Below the list's bottom of 300, and 200 points from `inList`: too far for the 30 points of a
 * double tap.
 */
const beside = { x: 10, y: 400 }

beforeEach(() => {
  jest.useFakeTimers({ now: 0 })
  // Without it, the previous case's last press, near in time and place, could make the next one
  // look repeated.
  notePress({ time: 0, x: 0, y: 0 }) // long ago
})
afterEach(() => jest.useRealTimers())

type Case = [
  string,
  {
    after: number
    since: number
    spot?: typeof inList
    from?: typeof inList
    area?: typeof list
    mouseClick?: number
  },
  boolean,
]

// Each press comes so long `after` another one and `since` something new has come.
test.each<Case>([
  ['repeated on a screen that has just come', { after: 300, since: 200 }, true],
  ['repeated that waited for a busy processor while the screen came', { after: 300, since: -400 }, true],
  ['repeated on a screen that can have been seen', { after: 300, since: 250 }, false],
  ['repeated, both on a screen that has just come', { after: 150, since: 200 }, false],
  ['of its own on a screen that has just come', { after: 601, since: 100 }, false],
  ['that a mouse calls a double click, however slow', { after: 800, since: 200, mouseClick: 2 }, true],
  ['that a mouse calls a click of its own, however quick', { after: 100, since: 50, mouseClick: 1 }, false],
  ['elsewhere on a screen that has just come', { after: 300, since: 200, from: beside }, false],
  ['repeated on suggestions that have just come', { after: 300, since: 200, area: list }, true],
  ['repeated beside them', { after: 300, since: 200, area: list, spot: beside }, false],
])('a press %s', (_, { after, since, area, spot = inList, from = spot, mouseClick }, expected) => {
  // Covers the whole screen and so drops the changes of earlier cases; ten seconds later it is too
  // old to matter itself.
  noteChange()
  jest.advanceTimersByTime(10_000)
  noteChange(area && (() => area))
  const time = performance.now() + since
  // With `after` 150 and `since` 200 this one comes 50 ms after the change, so the user already
  // meant what is new.
  notePress({ time: time - after, ...from, mouseClick: mouseClick && 1 })
  notePress({ time, ...spot, mouseClick })
  expect(isStray()).toBe(expected)
})

test('a repeated press beside the button of a row that is gone', () => {
  noteChange()
  jest.advanceTimersByTime(10_000)
  notePress({ time: performance.now(), ...inList })
  renderHook(useNoteRemoval).unmount()
  // 20 points away and 200 ms later, it still repeats the first press, which was made no later
  // than the change.
  notePress({ time: performance.now() + 200, ...inList, y: inList.y + 20 })
  expect(isStray()).toBe(true)
})

// A page in a frame sends messages so long before or after something new comes, and the press follows that.
test.each<[string, { messages: number[]; press: number; other?: number }, boolean]>([
  ['on what a web page has left', { messages: [-100], press: 200 }, true],
  ['on what a page has left that goes on telling', { messages: [-200, -100, 100], press: 200 }, true],
  ['that waited for a busy processor meanwhile', { messages: [-100], press: -200 }, true],
  ['on what can have been seen', { messages: [-100], press: 250 }, false],
  ['long after the message', { messages: [-500], press: 101 }, false],
  ['on what stood there before the message', { messages: [50], press: 150 }, false],
  ['on what another one has opened since', { messages: [-200], press: 200, other: -100 }, false],
])('a first press %s', (_, { messages, press, other }, expected) => {
  jest.advanceTimersByTime(10_000)
  const came = performance.now()
  const tell = (times: number[]) => times.forEach((time) => noteFrameMessage(came + time))
  // These go before `noteChange`, which copies the time of the latest message: with -200 and -100
  // it keeps -100, and a later 100 alters nothing.
  tell(messages.filter((time) => time < 0))
  if (other) notePress({ time: came + other, ...beside })
  noteChange()
  tell(messages.filter((time) => time > 0))
  notePress({ time: came + press, ...inList })
  expect([isStray(), isRepeated()]).toEqual([expected, false]) // a sheet's backdrop takes it
})
