import { Hono, type Context } from 'hono'
import { landmarks } from '../records/landmarks'
import { places, type Place } from '../records/places'
import { projects } from '../records/projects'
import { kilometres } from './kilometres'
import { drawTile } from './tiles'

const position = (text = '') => {
  const [lng = NaN, lat = NaN] = text.split(',').map(Number)
  return Number.isFinite(lng) && Number.isFinite(lat) ? { lng, lat } : undefined
}

/** What the map knows: the city's places and the building sites. */
const known = (): { name: string; place: Place }[] => [
  ...[...places, ...landmarks].map((place) => ({ name: place.addressTitle, place })),
  ...projects.all().map(({ name, place }) => ({ name, place })),
]

/** All of it by the metres from a position. */
const nearest = (from: { lng: number; lat: number }) =>
  known()
    .map((entry) => ({ ...entry, away: Math.round(kilometres(from, entry.place) * 1000) }))
    .sort((one, other) => one.away - other.away)

const poi = ({ name, place, away }: { name: string; place: Place; away?: number }) => ({
  id: `B0${Math.round(place.lng * 1e4)}${Math.round(place.lat * 1e4)}`,
  name,
  address: place.address,
  location: `${place.lng},${place.lat}`,
  pcode: place.provinceCode,
  pname: place.provinceName,
  citycode: '027',
  cityname: place.cityName,
  adcode: place.districtCode,
  adname: place.districtName,
  distance: away === undefined ? [] : String(away),
})

/** What the map service suggests while somebody types: the region is one text. */
const tip = ({ name, place }: { name: string; place: Place }) => ({
  id: poi({ name, place }).id,
  name,
  district: `${place.provinceName}${place.cityName}${place.districtName}`,
  adcode: place.districtCode,
  location: `${place.lng},${place.lat}`,
  address: place.address,
  typecode: [],
  city: [],
})

const answer = (context: Context, members: object) =>
  context.json({ status: '1', info: 'OK', infocode: '10000', ...members })

const refuse = (context: Context, info: string) => context.json({ status: '0', info, infocode: '20000' })

const limit = 20

/** The map maker's web service: suggestions, places around a position, the address of a position. */
export const map = new Hono()
  .get('/tiles/:zoom/:column/:row', (context) => {
    const [zoom = 0, column = 0, row = 0] = Object.values(context.req.param()).map(parseFloat)
    const isTile =
      [zoom, column, row].every((number) => Number.isInteger(number) && number >= 0) && zoom <= 20
    if (!isTile) return context.notFound()
    return context.body(drawTile(zoom, column, row), 200, {
      'Content-Type': 'image/svg+xml',
      'Cache-Control': 'max-age=86400',
    })
  })
  .use(async (context, next) => (context.req.query('key') ? next() : refuse(context, 'INVALID_USER_KEY')))
  .get('/v3/assistant/inputtips', (context) => {
    const words = context.req.query('keywords') ?? ''
    const from = position(context.req.query('location'))
    const found = (from ? nearest(from) : known()).filter(({ name, place }) =>
      `${place.fullAddress}${name}`.includes(words),
    )
    // The shortest name fits the words best.
    found.sort((one, other) => one.name.length - other.name.length)
    return answer(context, { tips: found.slice(0, limit).map(tip) })
  })
  .get('/v3/place/around', (context) => {
    const from = position(context.req.query('location'))
    if (!from) return refuse(context, 'INVALID_PARAMS')
    const radius = Number(context.req.query('radius') ?? 5000)
    return answer(context, {
      pois: nearest(from)
        .filter(({ away }) => away <= radius)
        .slice(0, limit)
        .map(poi),
    })
  })
  .get('/v3/geocode/regeo', (context) => {
    const from = position(context.req.query('location'))
    const [closest] = from ? nearest(from) : []
    if (!closest) return refuse(context, 'INVALID_PARAMS')
    const { place, name } = closest
    return answer(context, {
      regeocode: {
        formatted_address: `${place.provinceName}${place.cityName}${place.districtName}${place.address}${name}`,
        addressComponent: {
          province: place.provinceName,
          // A municipality has no city of its own.
          city: place.cityName === place.provinceName ? [] : place.cityName,
          district: place.districtName,
          citycode: '027',
          adcode: place.districtCode,
          streetNumber: { street: place.address, number: [], location: `${place.lng},${place.lat}` },
        },
      },
    })
  })
