import type { RefitType } from '@/services/apis/types'

const item = (refitItemCode: string, refitItemFullName: string, interiorWarehouseRefitPrice: number) => ({
  refitItemCode,
  refitItemFullName,
  interiorWarehouseRefitPrice,
  refitUnit: '元/台',
})

const tyres = item('TYRE', '更换无痕轮胎', 200)

/** What stores ask for refitting a machine, unless a deal says otherwise. One item may stand in several types. */
export const refitPrices: RefitType[] = [
  { refitTypeName: '剪叉车改装', refitList: [tyres, item('FENCE', '加装防护围栏', 120)] },
  { refitTypeName: '臂车改装', refitList: [tyres, item('LAMP', '加装警示灯', 60)] },
]
