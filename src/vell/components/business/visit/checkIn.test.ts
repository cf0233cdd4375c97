import type { AddressRecord } from '@/services/apis/types'
import { checkInRefusal } from './checkIn'

const site = { lat: 30.5, lng: 114.4 }
/** A degree of latitude is 111.195 km. */
const northBy = (kilometres: number): AddressRecord => ({ lat: 30.5 + kilometres / 111.195, lng: '114.4' })
const here = { location: northBy(0), hasLocationPermission: true }

const tooFar = '当前位置无法打卡，\n离目的地超过 2 公里'

test.each([
  ['near the site', { ...here, isSite: true, site, location: northBy(1.99) }, undefined],
  ['two kilometres off', { ...here, isSite: true, site, location: northBy(2.001) }, tooFar],
  ['at a site that nobody can find', { ...here, isSite: true, site: { lat: null } }, tooFar],
  ['at a site without an address', { ...here, isSite: true, site: null }, undefined],
  ['with a customer', { ...here, isSite: false }, undefined],
  [
    'at a site, without a position',
    { ...here, isSite: true, site, location: undefined },
    '当前位置无法打卡，请移动或刷新后重试',
  ],
  [
    'with a customer, without a position',
    { ...here, isSite: false, location: undefined },
    '无法获取你的 GPS 位置，禁止提交',
  ],
  [
    'with a customer, not allowed to look',
    { isSite: false, hasLocationPermission: false },
    '无法获取你的位置信息，请前往设置中开启定位服务，并允许Quarlo使用定位服务',
  ],
])('checks in %s', (_, situation, refusal) => {
  expect(checkInRefusal(situation)).toBe(refusal)
})
