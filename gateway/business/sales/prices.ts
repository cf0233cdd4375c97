import type { SpuStdPrice } from '@/services/apis/types'
import { classes, models } from '../../records/models'
import type { Key } from '../../store'

const share = (amount: number, percent: number) => Math.round((amount * percent) / 1000) * 10

/** What the stores ask for a type of machine, and how far a salesperson may go from it. Nothing for other classes. */
export function priceOf(spuId: Key): SpuStdPrice | undefined {
  const [model] = models.all().filter((row) => row.spuId === spuId)
  if (!model) return undefined
  const { monthRent, dayRent } = model
  return {
    taxMonthPrice: monthRent,
    taxDayPrice: dayRent,
    taxFloorMonthPrice: share(monthRent, 80),
    taxListMonthPrice: share(monthRent, 150),
    taxFloorDayPrice: share(dayRent, 80),
    taxListDayPrice: share(dayRent, 200),
    // For excavators the store only warns.
    blockFlag: classes.get(spuId).excavators ? 2 : 1,
  }
}
