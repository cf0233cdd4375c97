import { landmarks } from '../records/landmarks'
import { places } from '../records/places'

/** Pixels of the tile that is being drawn. */
type Spot = readonly [x: number, y: number]
type Line = readonly Spot[]
/** Degrees: longitude, latitude. */
type Way = readonly (readonly [lng: number, lat: number])[]

const side = 256

const rivers: { width: number; way: Way }[] = [
  {
    width: 1300,
    way: [[113.4, 29.7], [114.05, 30.28], [114.13, 30.35], [114.21, 30.42], [114.25, 30.48], [114.285, 30.54], [114.3, 30.575], [114.335, 30.62], [114.4, 30.665], [114.47, 30.685], [114.56, 30.66], [114.9, 30.5], [115.6, 30.0]], // prettier-ignore
  },
  { width: 350, way: [[113.2, 30.3], [113.9, 30.6], [114.03, 30.62], [114.12, 30.595], [114.18, 30.585], [114.24, 30.565], [114.29, 30.568]] }, // prettier-ignore
]

/** Centre, and half the width and height in metres. */
const lakes = [
  [114.405, 30.555, 3200, 2300],
  [114.355, 30.492, 1300, 900],
  [114.365, 30.425, 3000, 1500],
  [114.225, 30.675, 1500, 900],
  [114.245, 30.535, 900, 700],
] as const
const parks = [
  [114.425, 30.535, 1500, 900],
  [114.29, 30.61, 500, 350],
  [114.3, 30.545, 600, 400],
  [114.16, 30.55, 900, 700],
] as const

const near = (one: (typeof places)[number], other: (typeof places)[number]) =>
  Math.hypot((one.lng - other.lng) * 0.86, one.lat - other.lat)

/** Each place has a road to its nearest neighbours. */
const roads: Way[] = places.flatMap((place) =>
  [...places]
    .sort((one, other) => near(place, one) - near(place, other))
    .slice(1, 4)
    .map((other): Way => [
      [place.lng, place.lat],
      [other.lng, place.lat * 0.35 + other.lat * 0.65],
      [other.lng, other.lat],
    ]),
)
const ring = (reach: number): Way =>
  Array.from({ length: 49 }, (_, index) => {
    const angle = (index / 24) * Math.PI
    return [114.3 + (reach / 0.86) * Math.cos(angle), 30.57 + reach * Math.sin(angle)]
  })
const highways = [ring(0.065), ring(0.13), ring(0.24)]

/** Streets lie so many degrees apart. */
const block = 0.004

const colours = {
  land: '#F5F4F0',
  water: '#B9D9F2',
  park: '#D3EBCF',
  street: '#FFFFFF',
  road: '#FFFFFF',
  highway: '#FBE3A6',
  edge: '#E2E0DA',
  text: '#5B6072',
}

const line = (spots: Line, colour: string, width: number) =>
  `<polyline points="${spots.map((spot) => spot.map((value) => value.toFixed(1)).join()).join(' ')}" fill="none" stroke="${colour}" stroke-width="${width.toFixed(1)}" stroke-linejoin="round" stroke-linecap="round"/>`

const escape = (text: string) => text.replace(/[<&]/g, '')

/** A drawn map of the seed's city, as the pictures that map services hand out. */
export function drawTile(zoom: number, column: number, row: number) {
  const world = side * 2 ** zoom
  const spot = ([lng, lat]: readonly [number, number]): Spot => [
    (lng / 360 + 0.5) * world - column * side,
    (0.5 - Math.asinh(Math.tan((lat * Math.PI) / 180)) / (2 * Math.PI)) * world - row * side,
  ]
  const degreesAt = (x: number, y: number) => {
    const north = Math.atan(Math.sinh((0.5 - (row * side + y) / world) * 2 * Math.PI))
    return [((column * side + x) / world - 0.5) * 360, (north * 180) / Math.PI] as const
  }
  const metre = world / 40_075_017 / Math.cos((30.57 * Math.PI) / 180)

  const area =
    (colour: string) =>
    ([lng, lat, wide, high]: (typeof lakes)[number] | (typeof parks)[number]) => {
      const [x, y] = spot([lng, lat])
      return `<ellipse cx="${x}" cy="${y}" rx="${wide * metre}" ry="${high * metre}" fill="${colour}"/>`
    }
  const ways = (list: readonly Way[], colour: string, width: number) => {
    const drawn = list.map((way) => way.map(spot))
    // All edges lie under all roads, so that crossings stay open.
    return [
      ...drawn.map((spots) => line(spots, colours.edge, width + 1.5)),
      ...drawn.map((spots) => line(spots, colour, width)),
    ]
  }
  const streets = () => {
    const [west, north] = degreesAt(0, 0)
    const [east, south] = degreesAt(side, side)
    const steps = (from: number, to: number) =>
      Array.from(
        { length: Math.ceil((to - from) / block) + 1 },
        (_, index) => (Math.floor(from / block) + index) * block,
      )
    return ways(
      [
        ...steps(west, east).map((lng): Way => [[lng, north], [lng, south]]), // prettier-ignore
        ...steps(south, north).map((lat): Way => [[west, lat], [east, lat]]), // prettier-ignore
      ],
      colours.street,
      zoom >= 16 ? 5 : 2.5,
    )
  }
  const names = (zoom >= 16 ? [...places, ...landmarks] : zoom >= 11 ? places : []).flatMap((place) => {
    const [x, y] = spot([place.lng, place.lat])
    if (x < -120 || x > side + 120 || y < -20 || y > side + 20) return []
    return `<text x="${x.toFixed(1)}" y="${y.toFixed(1)}" text-anchor="middle" font-size="11" font-family="sans-serif" fill="${colours.text}" stroke="#fff" stroke-width="3" paint-order="stroke">${escape(place.addressTitle)}</text>`
  })

  return [
    `<svg xmlns="http://www.w3.org/2000/svg" width="${side}" height="${side}" viewBox="0 0 ${side} ${side}">`,
    `<rect width="${side}" height="${side}" fill="${colours.land}"/>`,
    ...(zoom >= 14 ? streets() : []),
    ...parks.map(area(colours.park)),
    ...lakes.map(area(colours.water)),
    ...rivers.map(({ way, width }) => line(way.map(spot), colours.water, Math.max(1, width * metre))),
    ...ways(roads, colours.road, zoom >= 14 ? 9 : zoom >= 11 ? 4 : 1),
    ...ways(highways, colours.highway, zoom >= 14 ? 12 : zoom >= 11 ? 5 : 1.5),
    ...names,
    '</svg>',
  ].join('')
}
