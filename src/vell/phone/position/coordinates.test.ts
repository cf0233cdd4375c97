import { toGcj02 } from './coordinates'

it.each([
  // Tiananmen, the Oriental Pearl Tower: the same spot as satellites and as Chinese maps give it.
  [
    { latitude: 39.90734, longitude: 116.39089 },
    { latitude: 39.90874, longitude: 116.39713 },
  ],
  [
    { latitude: 31.24169, longitude: 121.49487 },
    { latitude: 31.23974, longitude: 121.49944 },
  ],
])('moves %j to the place on the map', (satellite, map) => {
  const moved = toGcj02(satellite)
  expect(moved.latitude).toBeCloseTo(map.latitude, 3)
  expect(moved.longitude).toBeCloseTo(map.longitude, 3)
})

it('leaves places outside China alone', () => {
  expect(toGcj02({ latitude: 48.85837, longitude: 2.29448 })).toEqual({
    latitude: 48.85837,
    longitude: 2.29448,
  })
})
