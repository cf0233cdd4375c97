import { cluster } from './clusters'
import { fitCamera, metresPerPoint, offsetOf, project, toPosition, unproject, zoomAround } from './projection'
import { roundLength } from './ScaleBar'

const square = { latitude: 30.5057, longitude: 114.3984 }
const tower = { latitude: 31.23974, longitude: 121.49944 }

it.each([
  [
    { latitude: '30.5', longitude: '114.4' },
    { latitude: 30.5, longitude: 114.4 },
  ],
  [
    { latitude: 0, longitude: 0 },
    { latitude: 0, longitude: 0 },
  ],
  [{ latitude: 30.5 }, undefined],
  [{ latitude: '', longitude: '114.4' }, undefined],
  [{ latitude: null, longitude: 114.4 }, undefined],
  [{ latitude: '北纬', longitude: 114.4 }, undefined],
  [null, undefined],
])('reads %j as a position', (given, position) => {
  expect(toPosition(given)).toEqual(position)
})

it('lays positions where the tiles of map services have them', () => {
  // The tile of Tiananmen at zoom 10 is 843/388.
  const { x, y } = project({ latitude: 39.90874, longitude: 116.39713 })
  expect([Math.floor(x * 1024), Math.floor(y * 1024)]).toEqual([843, 388])
  const back = unproject(project(tower))
  expect(back.latitude).toBeCloseTo(tower.latitude, 9)
  expect(back.longitude).toBeCloseTo(tower.longitude, 9)
})

it('measures on the ground', () => {
  const north = { ...square, latitude: square.latitude + 0.01 } // 1112 metres
  const camera = { ...project(square), zoom: 15 }
  const points = -offsetOf(project(north), camera).y
  expect(points * metresPerPoint(square.latitude, 15)).toBeCloseTo(1112, -1)
})

it('zooms around the finger', () => {
  const camera = { ...project(square), zoom: 12 }
  const finger = { x: 80, y: -120 }
  const spot = project({ latitude: 30.54, longitude: 114.43 })
  const before = offsetOf(spot, camera)
  const after = offsetOf(spot, zoomAround(camera, finger, 13))
  expect(after.x - finger.x).toBeCloseTo(2 * (before.x - finger.x), 6)
  expect(after.y - finger.y).toBeCloseTo(2 * (before.y - finger.y), 6)
})

it.each([
  ['all around', [60, 60, 60, 60] as const, { width: 375, height: 500 }],
  ['above for bubbles', [10, 10, 200, 20] as const, { width: 375, height: 500 }],
])('fits places and keeps the margins %s', (_, margins, size) => {
  const spots = [square, tower, { latitude: 29, longitude: 118 }].map(project)
  const camera = fitCamera(spots, size, margins, 16)!
  const [left, right, top, bottom] = margins
  for (const spot of spots) {
    const { x, y } = offsetOf(spot, camera)
    expect(x + size.width / 2).toBeGreaterThanOrEqual(left - 0.01)
    expect(x + size.width / 2).toBeLessThanOrEqual(size.width - right + 0.01)
    expect(y + size.height / 2).toBeGreaterThanOrEqual(top - 0.01)
    expect(y + size.height / 2).toBeLessThanOrEqual(size.height - bottom + 0.01)
  }
})

it('shows a single place close up, and none at all not', () => {
  const size = { width: 375, height: 100 }
  expect(fitCamera([project(square)], size, [60, 60, 60, 60], 16)).toEqual({ ...project(square), zoom: 16 })
  expect(fitCamera([], size, [60, 60, 60, 60], 16)).toBeUndefined()
})

it('puts near places together until they have room', () => {
  const items = [square, { latitude: 30.5058, longitude: 114.3985 }, tower].map((position, id) => ({
    id,
    spot: project(position),
  }))
  const groupsAt = (zoom: number) => cluster(items, zoom).map((group) => group.map(({ id }) => id))
  expect(groupsAt(3)).toEqual([[0, 1, 2]])
  expect(groupsAt(10)).toEqual([[0, 1], [2]])
  expect(groupsAt(18)).toEqual([[0], [1], [2]])
})

it.each([
  [80, 50],
  [199, 100],
  [2600, 2000],
  [0.7, 0.5],
])('writes %d as the scale length %d', (longest, length) => {
  expect(roundLength(longest)).toBeCloseTo(length, 9)
})
