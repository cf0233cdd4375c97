import type { AddressRecord, Amount } from './apis/types'
import { deployment } from './deployment'
import { Farm } from './farm'
import { objectToQuery } from './objectToQuery'
import { exchange } from './request/exchange'
import { readReply } from './request/reply'
import { locationStore } from './stores/locationStore'

/** The map service writes an empty list where it has no text. */
type Text = string | string[]
type Position = { latitude: Amount; longitude: Amount }

/** A place from a search. Those suggested for keywords tell their region only as one text. */
export type PoiRecord = {
  id?: string
  name?: Text
  address?: Text
  /** Province, city and district of a suggestion. */
  district?: Text
  /** "longitude,latitude". */
  location?: Text
  pcode?: string
  pname?: string
  cityname?: string
  citycode?: string
  adcode?: Text
  adname?: string
  /** In metres from the searched position. */
  distance?: Text
}

export type RegeoRecord = {
  province?: Text
  city?: Text
  district?: Text
  adcode?: Text
  streetNumber?: { street?: Text; number?: Text }
  formatted_address?: Text
}

/** What the phone's own location service tells of a place. */
type LocationFix = Partial<Position> & {
  province?: string
  city?: string
  district?: Text
  adCode?: string
  address?: Text
  poiName?: Text
}

const textOf = (value?: Text | null) => (Array.isArray(value) ? value.join('') : (value ?? ''))

/** Names from large to small; a municipality's name stands once. */
const joinNames = (...names: (Text | undefined)[]) => {
  const texts = names.map(textOf)
  return texts.filter((name, index) => name !== texts[index - 1]).join('')
}

/** "420106" lies in the province "420000" and the city "420100". */
function codesOf(adcode?: Text) {
  const district = textOf(adcode)
  return {
    provinceCode: district ? `${district.slice(0, 2)}0000` : undefined,
    cityCode: district ? `${district.slice(0, 4)}00` : undefined,
    districtCode: district || undefined,
  }
}

export function convertPoi2Address(given?: PoiRecord | null): AddressRecord {
  const poi = given ?? {}
  const [lng, lat] = textOf(poi.location).split(',')
  const [address, addressTitle] = [textOf(poi.address), textOf(poi.name)]
  const region = joinNames(poi.pname, poi.cityname, poi.adname) || textOf(poi.district)
  return {
    ...codesOf(poi.adcode),
    provinceName: poi.pname,
    provinceCode: poi.pcode,
    cityName: poi.cityname,
    districtName: poi.adname,
    address,
    addressTitle,
    lng,
    lat,
    fullAddress: region + address + addressTitle,
  }
}

export function convertLocation2Address(given?: LocationFix | null): AddressRecord {
  const fix = given ?? {}
  const address = textOf(fix.address)
  return {
    ...codesOf(fix.adCode),
    provinceName: fix.province,
    cityName: fix.city,
    districtName: textOf(fix.district),
    address,
    addressTitle: textOf(fix.poiName),
    lng: fix.longitude,
    lat: fix.latitude,
    fullAddress: joinNames(fix.province, fix.city, fix.district) + address,
  }
}

export function convertGeo2Address(
  given?: RegeoRecord | null,
  position?: Partial<Position> | null,
): AddressRecord {
  const geo = given ?? {}
  const [provinceName, cityName, districtName] = [geo.province, geo.city, geo.district].map(textOf)
  const street = textOf(geo.streetNumber?.street) + textOf(geo.streetNumber?.number)
  const full = textOf(geo.formatted_address)
  const addressTitle = full.replace(`${provinceName}${cityName}${districtName}`, '')
  return {
    ...codesOf(geo.adcode),
    provinceName,
    cityName,
    districtName,
    address: street || addressTitle,
    addressTitle,
    lng: position?.longitude,
    lat: position?.latitude,
    fullAddress: full || street,
  }
}

type Answer = { status?: string; info?: string; tips?: PoiRecord[]; pois?: PoiRecord[] } & {
  regeocode?: { addressComponent?: RegeoRecord; formatted_address?: Text }
}

async function askMap(path: string, params: Record<string, unknown>) {
  const key = await locationStore.requestKeyAsync()
  const url = `${deployment.MAP_SERVICE_URL}${path}?${objectToQuery({ key, ...params })}`
  const reply = await exchange({ url, timeout: 15_000 })
  const answer = readReply(reply.data) as Answer | null
  if (answer?.status !== '1') throw new Error(answer?.info || '地图服务异常')
  return answer
}

/** Tells the tracking pipe of a failure and passes it on. */
const reporting = (key: string) => (error: unknown) => {
  Farm.plant({ key, params: { err: error instanceof Error ? error.message : error } })
  throw error
}

const joinPosition = ({ latitude, longitude }: Position) => `${longitude},${latitude}`

/** Places that fit the keywords, or without any those within `radius` metres. */
export async function getPOI(query: Position & { keywords?: string }, radius = 5000) {
  const { keywords } = query
  const location = joinPosition(query)
  const search = keywords
    ? askMap('/v3/assistant/inputtips', { location, keywords })
    : askMap('/v3/place/around', { location, extensions: 'all', radius })
  const { tips, pois } = await search.catch(reporting('vell_app_location_getpoi_error'))
  const found = (keywords ? tips : pois) ?? []
  return { pois: found.filter(({ location }) => typeof location === 'string' && location !== '') }
}

export async function getRegeo(position: Position): Promise<RegeoRecord> {
  const { regeocode } = await askMap('/v3/geocode/regeo', {
    location: joinPosition(position),
    radius: 1000,
    extensions: 'base',
  }).catch(reporting('vell_app_location_regeo_error'))
  return { ...regeocode?.addressComponent, formatted_address: regeocode?.formatted_address }
}

/** The map names no city in municipalities, nor in counties right under a province ("4290.."): these are their own. */
export const cityOf = ({ provinceName, cityName, districtName, districtCode }: AddressRecord) =>
  cityName || (/^..90/.test(String(districtCode)) ? districtName : provinceName)

/** Names province, city and district of a place that was suggested for keywords. */
export async function addRegion(place: AddressRecord): Promise<AddressRecord> {
  const { lat, lng } = place
  if (!lat || !lng) return place
  const region = convertGeo2Address(await getRegeo({ latitude: lat, longitude: lng }))
  const { provinceName, provinceCode, cityCode, districtName, districtCode } = region
  if (!provinceName) return place
  return {
    ...place,
    provinceName,
    provinceCode,
    cityName: cityOf(region),
    cityCode,
    districtName,
    districtCode,
  }
}
