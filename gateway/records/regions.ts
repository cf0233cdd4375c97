import { areaList } from '@vant/area-data'
import type { Id } from '@/services/apis/types'

export type Region = { code: string; name: string; children?: Region[] }

const list = (names: Record<string, string>) => Object.entries(names).map(([code, name]) => ({ code, name }))

const under = (regions: Region[], prefix: string) => regions.filter(({ code }) => code.startsWith(prefix))

const counties = list(areaList.county_list)
const cities = list(areaList.city_list).map((city) => ({
  ...city,
  children: under(counties, city.code.slice(0, 4)),
}))

/** Every province with its cities and their districts. */
export const regions: Region[] = list(areaList.province_list).map((province) => ({
  ...province,
  children: under(cities, province.code.slice(0, 2)),
}))

const names = { ...areaList.province_list, ...areaList.city_list, ...areaList.county_list }

const regionName = (code: Id) => names[String(code)] ?? ''

/** Where the larger cities lie, for the city picker and its map: initial, code, longitude, latitude. */
const known: [string, string, number, number][] = [
  ['B', '110100', 116.4074, 39.9042],
  ['C', '510100', 104.0665, 30.5728],
  ['C', '500100', 106.5516, 29.563],
  ['C', '430100', 112.9388, 28.2282],
  ['D', '210200', 121.6147, 38.914],
  ['D', '441900', 113.7518, 23.0207],
  ['E', '420700', 114.895, 30.3911],
  ['F', '350100', 119.2965, 26.0745],
  ['F', '440600', 113.1214, 23.0215],
  ['G', '440100', 113.2644, 23.1291],
  ['G', '520100', 106.6302, 26.6477],
  ['H', '330100', 120.1551, 30.2741],
  ['H', '340100', 117.2272, 31.8206],
  ['H', '420200', 115.0389, 30.1995],
  ['H', '421100', 114.8724, 30.4536],
  ['J', '370100', 117.1201, 36.6512],
  ['J', '421000', 112.2392, 30.3352],
  ['K', '530100', 102.8329, 24.8801],
  ['N', '320100', 118.7969, 32.0603],
  ['N', '360100', 115.8582, 28.682],
  ['N', '330200', 121.5503, 29.8746],
  ['Q', '370200', 120.3826, 36.0671],
  ['S', '310100', 121.4737, 31.2304],
  ['S', '440300', 114.0579, 22.5431],
  ['S', '320500', 120.5853, 31.2989],
  ['S', '210100', 123.4315, 41.8057],
  ['T', '120100', 117.2009, 39.0842],
  ['W', '420100', 114.3054, 30.5931],
  ['W', '320200', 120.3119, 31.4912],
  ['X', '610100', 108.9398, 34.3416],
  ['X', '350200', 118.0894, 24.4798],
  ['X', '420600', 112.1224, 32.009],
  ['X', '420900', 113.9169, 30.9246],
  ['Y', '420500', 111.2865, 30.6919],
  ['Z', '410100', 113.6254, 34.7466],
]

/** The cities by their first letter. */
export const citiesByLetter = [...new Set(known.map(([prefix]) => prefix))].map((prefix) => ({
  prefix,
  list: known
    .filter(([letter]) => letter === prefix)
    .map(([, code, lng, lat]) => ({ code, name: regionName(code), lng, lat })),
}))
