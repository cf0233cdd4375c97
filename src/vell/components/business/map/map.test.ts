import { createLatest, createPace } from './pace'
import { changePlaces, rowsOf } from './places'
import type { Places } from './places'
import { formatLocateTime } from './locateTime'
import { stateTexts } from './MachineBubble'
import { isFarFrom, viewOf } from './scenes'

const at = (addressTitle: string, lat: number) => ({ addressTitle, lat, lng: '114.4' })
const [home, shop, school] = [at('家', 30.5), at('超市', 30.501), at('学校', 30.502)]
const titles = (places: Places) => rowsOf(places).map(({ addressTitle }) => addressTitle)

describe('the list of places', () => {
  const start: Places = { chosen: home, head: home, around: [] }

  it('is led by the choice, which stays when the map moves on', () => {
    const found = changePlaces(start, { type: 'find', around: [shop, school] })
    expect(titles(found)).toEqual(['家', '超市', '学校'])
    const moved = changePlaces(found, { type: 'find', around: [school] })
    expect(titles(moved)).toEqual(['家', '学校'])
    expect(moved.chosen).toBe(home)
  })

  it('keeps its order when a row is tapped, so that the first choice can be taken again', () => {
    const found = changePlaces(start, { type: 'find', around: [shop, school] })
    const tapped = changePlaces(found, { type: 'tap', address: school })
    expect(titles(tapped)).toEqual(['家', '超市', '学校'])
    expect(tapped.chosen).toBe(school)
  })

  it('names no place twice', () => {
    const found = changePlaces(start, { type: 'find', around: [{ ...home, addressTitle: '家门口' }, shop] })
    expect(titles(found)).toEqual(['家', '超市'])
  })

  it('chooses the nearest place when there was no choice', () => {
    expect(changePlaces({ around: [] }, { type: 'find', around: [shop] }).chosen).toBe(shop)
    expect(changePlaces({ around: [] }, { type: 'find', around: [] }).chosen).toBeUndefined()
  })
})

describe('questions to the map service', () => {
  beforeEach(() => jest.useFakeTimers())
  afterEach(() => jest.useRealTimers())

  it('go out at once, then one in half a second, the latest', () => {
    const asked: string[] = []
    const pace = createPace()
    for (const text of ['光', '光谷', '光谷广', '光谷广场']) pace(() => asked.push(text))
    expect(asked).toEqual(['光'])
    jest.advanceTimersByTime(499)
    expect(asked).toEqual(['光'])
    jest.advanceTimersByTime(1)
    expect(asked).toEqual(['光', '光谷广场'])
  })

  it('are answered only by the newest one', async () => {
    const answers: string[] = []
    const latest = createLatest()
    const slow = new Promise<string>((resolve) => setTimeout(resolve, 100, '旧'))
    latest.ask(slow, (answer) => answers.push(answer))
    latest.ask(Promise.resolve('新'), (answer) => answers.push(answer))
    latest.ask(Promise.reject(new Error('断网')), (answer) => answers.push(answer))
    await jest.advanceTimersByTimeAsync(200)
    expect(answers).toEqual([])
    latest.ask(Promise.resolve('好'), (answer) => answers.push(answer))
    await jest.advanceTimersByTimeAsync(0)
    expect(answers).toEqual(['好'])
  })
})

const site = { latitude: 30.5057, longitude: 114.3984 }
const near = { latitude: 30.5093, longitude: 114.3984 } // 400 metres
const far = { latitude: 30.6361, longitude: 114.1326 }

describe('the camera of a scene', () => {
  it.each([
    ['shows both ends without the car', 'delivery', { from: site, to: far }, { all: [site, far] }],
    ['goes close up to a single place', 'normal', { to: site }, { position: site, zoom: 14 }],
    ['stays without a place on earth', 'normal', { to: { latitude: 0.5, longitude: 999 } }, undefined],
    ['never counts the check-in point', 'view_region', { region: site }, undefined],
  ] as const)('%s', (_, scene, data, view) => expect(viewOf(scene, data)).toEqual(view))

  it('stands between places less than a kilometre apart, a little further north', () => {
    const view = viewOf('normal', { from: site, to: near })
    expect(view).toMatchObject({ zoom: 14 })
    expect(view && 'position' in view && view.position.latitude).toBeCloseTo(30.5075 + 0.0015, 5)
  })

  it('stands over the user, far enough up to see the check-in area', () => {
    expect(viewOf('view_region', { target: near, region: site })).toEqual({ position: near, zoom: 12 })
    const view = viewOf('view_region', { target: far, region: site })
    expect(view && 'zoom' in view && view.zoom).toBeLessThan(9)
    expect([isFarFrom(near, site), isFarFrom(far, site), isFarFrom(undefined, site)]).toEqual([
      false,
      true,
      false,
    ])
  })
})

const ago = (seconds: number) => Date.now() - seconds * 1000

it.each([
  [30, '1 分钟内'],
  [-600, '1 分钟内'],
  [5 * 60, '5 分钟前'],
  [3 * 3600, '3 小时前'],
  [2 * 86400, '2 天前'],
])('tells a position taken %d seconds ago as %s', (seconds, text) => {
  expect(formatLocateTime(ago(seconds))).toBe(text)
  expect(formatLocateTime(String(ago(seconds)))).toBe(text)
  expect(formatLocateTime(new Date(ago(seconds)).toISOString())).toBe(text)
})

it.each([
  [{}, '未知', ''],
  [{ onlineStatus: 'LOST', poiName: '光谷广场' }, '未知', '光谷广场'],
  [{ onlineStatus: 'ONLINE', batteryLevel: 0, engineMode: 1 }, '在线 / 电量0%', ''],
  [
    { onlineStatus: 'OFFLINE', batteryLevel: 76, engineMode: 2, poiName: '光谷广场', locateTime: ago(1) },
    '离线 / 油量76%',
    '光谷广场 | 1 分钟内',
  ],
])('writes the state %j of a machine', (state, status, place) => {
  expect(stateTexts(state)).toEqual({ status, place })
})
