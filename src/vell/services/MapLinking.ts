import { canOpen } from '@/phone/links'
import { isIOS, platform } from '@/phone/platform'
import type { Amount } from './apis/types'
import { deployment } from './deployment'
import { chooseMap } from './overlays'

export type Place = {
  lat?: Amount | null
  lng?: Amount | null
  /** "gcj02", or else WGS-84. */
  type?: string
  title?: string | null
}

/** By car, by bus, or on foot. */
type TravelMode = 'drive' | 'bus' | 'walk'

type Link = readonly [label: string, url: string]

let appName = 'MapLinking'

/** Map apps show blanks and Chinese as they stand, but a delimiter would cut the link. */
const text = (value: unknown) => String(value ?? '').replace(/[&#%+?]/g, encodeURIComponent)

const link = (address: string, query: Record<string, unknown>) =>
  `${address}?${Object.entries(query)
    .map(([name, value]) => `${name}=${text(value)}`)
    .join('&')}`

const point = (place?: Place) => (place ? `${place.lat},${place.lng}` : '')

/** Each map app has its own names for the two kinds of coordinates. */
const amapFlag = ({ type }: Place) => (type === 'gcj02' ? '0' : '1')
const baiduFlag = ({ type }: Place) => (type === 'gcj02' ? 'gcj02' : 'wgs84')

const apps = {
  android: {
    amap: 'androidamap:',
    baidu: 'bdapp:',
    route: 'route',
    travel: { drive: '2', bus: '1', walk: '4' },
  },
  ios: { amap: 'iosamap:', baidu: 'baidumap:', route: 'path', travel: { drive: '0', bus: '1', walk: '2' } },
}[platform]

const baiduTravel = { drive: 'driving', bus: 'transit', walk: 'walking' }
const systemTravel = { drive: 'd', bus: 'r', walk: 'w' }

const systemMap = (label: string, place: Place, query?: object): Link[] =>
  isIOS ? [[label, link(deployment.SYSTEM_MAP_URL, { ll: point(place), q: place.title, ...query })]] : []

const baiduRoute = (from: Place | undefined, to: Place, mode: TravelMode) =>
  link(`${apps.baidu}//map/direction`, {
    origin: point(from),
    destination: point(to),
    mode: baiduTravel[mode],
    coord_type: baiduFlag(to),
    src: appName,
  })

/** Pages of the map makers: each opens the maker's app, or shows the place itself where there is none. */
function pagesOf(place: Place & { content?: string }): Link[] {
  const name = place.title || place.content
  const amap = link(deployment.MAP_PAGES.amap, {
    position: `${place.lng},${place.lat}`,
    name,
    coordinate: place.type === 'gcj02' ? 'gaode' : 'wgs84',
    callnative: 1,
    src: appName,
  })
  const baidu = link(deployment.MAP_PAGES.baidu, {
    location: point(place),
    coord_type: baiduFlag(place),
    title: name,
    content: place.content || name,
    output: 'html',
    src: appName,
  })
  return [
    ['使用高德地图打开', amap],
    ['使用百度地图打开', baidu],
  ]
}

async function offer(place: Place & { content?: string }, links: Link[]) {
  const isThere = await Promise.all(links.map(([, url]) => canOpen(url)))
  // A browser can't tell which apps there are.
  const options = isThere.includes(undefined) ? pagesOf(place) : links.filter((_, index) => isThere[index])
  if (options.length) return chooseMap({ title: '打开导航地图', options })
  const { amap, baidu } = deployment.MAP_APP_DOWNLOADS[platform]
  chooseMap({
    title: '选择地图',
    options: [
      ['下载高德地图', amap],
      ['下载百度地图', baidu],
    ],
  })
}

/** Hands places over to the map apps of the phone; the user chooses the app. */
export const MapLinking = {
  setOptions(options: { appName?: string }) {
    appName = options.appName ?? appName
  },

  markLocation(location: Place, title = '', content = '') {
    const place = { ...location, title }
    const amap = link(`${apps.amap}//viewMap`, {
      sourceApplication: appName,
      poiname: title,
      lat: place.lat,
      lon: place.lng,
      dev: amapFlag(place),
    })
    const baidu = link(`${apps.baidu}//map/marker`, {
      location: point(place),
      coord_type: baiduFlag(place),
      title,
      content,
      src: appName,
    })
    return offer({ ...place, content }, [
      ['使用高德地图打开', amap],
      ['使用百度地图打开', baidu],
      ...systemMap('使用iOS系统地图打开', place),
    ])
  },

  planRoute(from: Place | undefined, to: Place, mode: TravelMode) {
    const amap = link(`${apps.amap}//${apps.route}`, {
      sourceApplication: appName,
      slat: from?.lat,
      slon: from?.lng,
      sname: from?.title,
      dlat: to.lat,
      dlon: to.lng,
      dname: to.title,
      dev: amapFlag(to),
      ...(!isIOS && { m: 0 }),
      t: apps.travel[mode],
    })
    return offer(to, [
      ['使用高德地图规划路线', amap],
      ['使用百度地图规划路线', baiduRoute(from, to, mode)],
      ...systemMap('使用iOS系统地图规划路线', to, { dirflg: systemTravel[mode] }),
    ])
  },

  navigate(to: Place) {
    const amap = link(`${apps.amap}//navi`, {
      sourceApplication: appName,
      poiname: to.title,
      lat: to.lat,
      lon: to.lng,
      dev: amapFlag(to),
    })
    return offer(to, [
      ['使用高德地图导航', amap],
      ['使用百度地图导航', baiduRoute(undefined, to, 'drive')],
      ...systemMap('使用iOS系统地图导航', to, { dirflg: 'd' }),
    ])
  },
}
