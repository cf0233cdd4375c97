import type { Amount, Id, TransferAsset } from '@/services/apis/types'
import { Apis } from '@/services/apis'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'

type Query = {
  lat?: Amount | null
  lng?: Amount | null
  merchantId?: Id | null
  bizGroup: number
  bizType: number
}

const PAGE = 50

/** All machines that the server offers around a place. */
export async function loadAssets(query: Query) {
  const assets: TransferAsset[] = []
  for (let page = 1; ; page++) {
    const reply = await Apis.deviceTransfer.devicePage({ ...query, size: PAGE, page })
    const records = listOf(reply?.records)
    assets.push(...records)
    if (reply?.last !== false || !records.length) return assets
  }
}

const has = (assets: TransferAsset[], { id }: TransferAsset) => assets.some((other) => isSameId(other.id, id))

/** Chooses a machine as the last one, or leaves it out. */
export const toggled = (chosen: TransferAsset[], asset: TransferAsset) =>
  has(chosen, asset) ? chosen.filter(({ id }) => !isSameId(id, asset.id)) : [...chosen, asset]

/** Of an earlier choice, what may still be moved: as it stands now. */
export const stillOffered = (chosen: TransferAsset[], offered: TransferAsset[]) =>
  chosen.flatMap(({ id }) => offered.find((asset) => isSameId(asset.id, id)) ?? [])
