import { Apis } from '@/services/apis'
import type { StorageLocation } from '@/services/apis/types'
import { constants } from '@/services/constants'
import { numberOf } from '@/services/numberOf'
import { TRANSFER_LIMIT } from '../business/machines/transferLimit'
import { yardsOf, type Yard } from '../business/machines/yards'
import { on, onCreate, type Call } from '../endpoints'
import { kilometres } from '../platform/kilometres'
import { Refusal } from '../refusal'
import type { Place } from '../records/places'
import { storageSites, type StorageSite } from '../records/storageSites'
import { warehouses } from '../records/warehouses'
import { inDays, now } from '../time'

const { RECENTLY_ADDED, WAREHOUSE, ...showTypes } = constants.deviceTransfer.LOCATION_SHOW_TYPE

function showTypeOf(yard: Yard) {
  if (!('kind' in yard)) return WAREHOUSE.value
  return yard.addedAt > inDays(-1) ? RECENTLY_ADDED.value : showTypes[yard.kind].value
}

on(Apis.storageLocation.page, (call) =>
  yardsOf(call).map((yard): StorageLocation & Place => ({
    ...yard.place,
    id: yard.id,
    name: yard.name,
    showType: showTypeOf(yard),
  })),
)

on(Apis.storageLocation.acn.existList, (call) => {
  const rowOf = ({ id, name, place }: Yard) => ({ id, name, address: place.fullAddress })
  return {
    selfWarehouses: call.list(warehouses).map(rowOf),
    otherWarehouses: call.list(storageSites).map(rowOf),
  }
})

const positionIn = (call: Call<'lat' | 'lng'>) => ({
  lat: numberOf(call.need('lat')),
  lng: numberOf(call.need('lng')),
})

on(Apis.storageLocation.check, (call) => {
  const position = positionIn(call)
  return yardsOf(call)
    .filter(({ place }) => kilometres(place, position) * 1000 < TRANSFER_LIMIT)
    .map(({ id, name }) => ({ id, name }))
})

const kinds: Record<string, StorageSite['kind']> = { 1: 'TEMP', 2: 'MAINTENANCE' }

onCreate(Apis.storageLocation.add, (call) => {
  const name = call.need('name')
  const type = call.need('type')
  const kind = Object.hasOwn(kinds, type) ? kinds[type] : undefined
  if (name.length > 20 || !kind) throw new Refusal(400, '暂存地名称或类型不正确')
  storageSites.add({
    merchantId: call.merchant.id,
    name,
    kind,
    addedAt: now(),
    place: {
      ...positionIn(call),
      provinceCode: call.text('provinceCode'),
      provinceName: call.text('provinceName'),
      cityCode: call.text('cityCode'),
      cityName: call.text('cityName'),
      districtCode: call.text('districtCode'),
      districtName: call.text('districtName'),
      addressTitle: call.text('addressTitle'),
      address: call.text('address'),
      fullAddress: call.text('fullAddress'),
    },
  })
  return true
})
