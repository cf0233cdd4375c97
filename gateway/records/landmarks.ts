import { places, type Place } from './places'
import { citiesByLetter, regions } from './regions'

/** What stands around every place; "*" is the place's name. */
const names = [
  '*地铁站',
  '*公交站',
  '中国建设银行（*支行）',
  '中百超市（*店）',
  '*派出所',
  '*社区卫生服务中心',
  '*小学',
  '*中学',
  '*停车场',
  '中国石化（*加油站）',
  '*五金建材市场',
  '*物流园',
  '*花园小区',
  '*商务大厦',
  '*文化公园',
  '*快捷酒店',
]

const turn = 2.4 // radians: no two lie in the same direction
const step = 0.0011 // degrees

const around = (place: Place, row: number): Place[] =>
  names.map((name, index) => {
    const [angle, away] = [turn * (index + row), step * (index + 1)]
    const addressTitle = name.replace('*', place.addressTitle)
    const address = `${place.address.replace(/\d+号$/, '')}${12 + index * 17}号`
    return {
      ...place,
      addressTitle,
      address,
      fullAddress: `${place.provinceName}${place.cityName}${place.districtName}${address}${addressTitle}`,
      lng: Number((place.lng + away * Math.cos(angle)).toFixed(6)),
      lat: Number((place.lat + away * 0.86 * Math.sin(angle)).toFixed(6)),
    }
  })

/** The heart of every larger city, so that a map that is moved there finds an address. */
const cityHalls: Place[] = citiesByLetter
  .flatMap(({ list }) => list)
  .map(({ code, name, lng, lat }) => {
    const province = regions.find((region) => region.code.startsWith(code.slice(0, 2)))
    const district = province?.children?.find((city) => city.code === code)?.children?.[0]
    const provinceName = province?.name ?? ''
    const districtName = district?.name ?? ''
    const addressTitle = `${name}人民政府`
    return {
      provinceCode: province?.code ?? '',
      provinceName,
      cityCode: code,
      cityName: name,
      districtCode: district?.code ?? code,
      districtName,
      addressTitle,
      address: '市府路1号',
      fullAddress: `${provinceName}${name}${districtName}市府路1号${addressTitle}`,
      lng,
      lat,
    }
  })

/** The shops, schools and stations that a map knows besides the places of the business. */
export const landmarks = [...cityHalls, ...[...places, ...cityHalls].flatMap(around)]
