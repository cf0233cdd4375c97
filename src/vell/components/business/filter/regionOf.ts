import type { AddressRecord, AreaNode } from '@/services/apis/types'

export type Region = Pick<AddressRecord, `${'province' | 'city' | 'district'}${'Name' | 'Code'}`>

/** The codes and names of a path; what was left open ("全部") stays empty. */
export const regionOf = ([province, city, district]: AreaNode[]) => ({
  provinceName: province?.name ?? '',
  provinceCode: province?.code,
  cityName: city?.name ?? '',
  cityCode: city?.code,
  districtName: district?.name ?? '',
  districtCode: district?.code,
})
