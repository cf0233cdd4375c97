import { NavigationContainer } from '@react-navigation/native'
import { render, screen } from '@testing-library/react-native'
import type { TangramCard } from '@/services/apis/types'
import { Cards } from './Cards'
import { keyed } from './cardView'
import { gridOf } from './content/gridOf'
import { itemStyle, shownChildren } from './group/shownChildren'
import { placesOf } from './parts/carouselPlaces'
import { marqueeRuns } from './tasks/marquee'

const figure = (name: string, rest: object = {}): TangramCard => ({
  type: 'critical',
  cardId: name,
  data: { name, value: 1, ...rest },
})

test('a card that is unknown, empty or broken is left out, and its neighbours stay', () => {
  jest.spyOn(console, 'error').mockReturnValue()
  const throwing = {
    get name(): string {
      throw new Error('no name')
    },
  }
  const odd = [
    { type: 'hologram', cardId: 'x' },
    { type: 'constructor', data: {} },
    { type: null },
    'text',
    { type: 'listGroup', cardId: 'todo_card', title: '空的一组', data: 'none' },
    { type: 'kingkong', data: { 0: 'x' } },
    { type: 'tile', data: { tileArranges: [{ rows: [null, {}] }, 7] } },
    { type: 'swiperGroup', data: [{ type: 'bannerV2', data: { adid: '1' } }] },
    { type: 'messageCard', businessParams: '{broken' },
    { type: 'critical', data: throwing },
    { type: 'critical', data: null },
  ] as unknown as TangramCard[]
  render(
    <NavigationContainer>
      <Cards tab="home" cards={[figure('第一个'), ...odd, figure('最后一个')]} />
    </NavigationContainer>,
  )
  for (const name of ['第一个', '空的一组', '最后一个']) expect(screen.getByText(name)).toBeVisible()
})

const child = (id: number, status?: number): TangramCard => ({ type: 'introduce', data: { id, status } })
const idsOf = (cards: TangramCard[]) => cards.map(({ data }) => (data as { id: number }).id)

test('a card keeps its key, and with it what was done with it, when the one before goes', () => {
  const [, second] = keyed([child(1), child(2)])
  expect(keyed([child(2)])[0]?.key).toBe(second?.key)
})

test('a group hides what is done with, and moves what was done behind the rest', () => {
  const data = [child(1, 0), child(2, 0), child(3, 0)]
  expect(idsOf(shownChildren(data, {}))).toEqual([1, 2, 3])
  expect(idsOf(shownChildren(data, { hidden: ['2'] }))).toEqual([1, 3])
  expect(idsOf(shownChildren(data, { changed: [{ id: 1, status: 1 }] }))).toEqual([2, 3, 1])
  expect(idsOf(shownChildren([child(4, 1), child(5)], { sorted: true }))).toEqual([5, 4])
  expect(shownChildren({ data }, {})).toEqual([])
})

test.each([
  [{ layout: 'horizontal', itemGap: 10 }, ['mt-8 ml-0', 'mt-8 ml-10']],
  [{ layout: 'horizontal' }, ['mt-8 ml-0', 'mt-8 ml-12']],
  [{ layout: 'vertical', itemGap: 10 }, ['mt-10 ml-0', 'mt-10 ml-0']],
  [{ itemWidth: 90 }, ['mt-8 ml-0 width-90', 'mt-8 ml-0 width-90']],
])('the children of %j stand apart', (layout, places) => {
  places.forEach((place, index) => expect(itemStyle(layout, index)).toContain(place))
})

test.each([
  [4, [4], false],
  [5, [5], true],
  [8, [4, 4], false],
  [9, [5, 4], true],
  [10, [4, 4, 2], false],
])('%i entries stand in rows of %j', (count, lengths, scrolls) => {
  const grid = gridOf(Array.from({ length: count }))
  expect([grid.rows.map((row) => row.length), grid.scrolls]).toEqual([lengths, scrolls])
})

test('a line moves only where it is longer than its box, at one speed', () => {
  const line = { box: 200, text: 300, pixels: 900, speed: 0.1 }
  expect(marqueeRuns({ ...line, text: 200 })).toBeUndefined()
  expect(marqueeRuns(line)?.next).toEqual({ from: 0, to: -100, duration: 9000 })
  const through = marqueeRuns({ ...line, consecutive: true })
  expect(through?.first).toEqual({ from: 0, to: -300, duration: 27000 })
  expect(through?.next).toEqual({ from: 200, to: -300, duration: 45000 })
})

test('of two pages the other one comes in from both sides', () => {
  const placesAt = (steps: number, count: number) => placesOf(steps, count).map(({ place }) => place)
  expect(placesAt(0, 2)).toEqual([1, 0, 0, -1])
  expect(placesAt(1, 2)).toEqual([0, -1, 1, 0])
  expect(placesAt(1, 3)).toEqual([2, 2, 1, 0])
})
