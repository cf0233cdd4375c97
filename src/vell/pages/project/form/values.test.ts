import type { AddressRecord } from '@/services/apis/types'
import { payloadOf, startOf } from './values'

const district = { provinceName: '湖北省', cityName: '武汉市', districtName: '洪山区' }
const onMap = { ...district, lat: 30.5, lng: '114.3', fullAddress: '湖北省武汉市洪山区珞喻路' }

it.each<[string, AddressRecord | undefined, boolean]>([
  ['a new project', undefined, true],
  ['one on the map', onMap, true],
  ['one that is known by its district', { ...district, fullAddress: '湖北省武汉市洪山区' }, false],
  ['one whose place was lost', { ...onMap, lat: null }, false],
])('%s starts as it was saved', (_, areaAddress, isDetailed) => {
  expect(startOf({ areaAddress }, true).whetherHasAddress).toBe(isDetailed)
  expect(startOf({ areaAddress }, false)).not.toHaveProperty('whetherHasAddress')
})

it('tells what was emptied', () =>
  expect(payloadOf({ projectName: '厂房', ownerType: undefined }, {})).toMatchObject({ ownerType: null }))

it.each<[string, boolean | undefined, AddressRecord, string]>([
  ['by its district', false, { ...district, fullAddress: '别处' }, '湖北省武汉市洪山区'],
  ['by what is known of it', false, { provinceName: '湖北省', cityName: '武汉市' }, '湖北省武汉市'],
  ['by its address', true, onMap, onMap.fullAddress],
  ['by its address in a store', undefined, onMap, onMap.fullAddress],
])('a site is called %s', (_, whetherHasAddress, areaAddress, fullAddress) => {
  const sent = payloadOf(
    { projectName: '厂房', whetherHasAddress, areaAddress },
    { merchantId: 1, storeId: 2 },
  )
  expect(sent).toMatchObject({ merchantId: 1, storeId: 2, areaAddress: { ...areaAddress, fullAddress } })
})
