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

/** Adds a machine to the end of the choice, or takes it out. */
export const toggled = (chosen: TransferAsset[], asset: TransferAsset) =>
  has(chosen, asset) ? chosen.filter(({ id }) => !isSameId(id, asset.id)) : [...chosen, asset]

/** The machines of an earlier choice that are still on offer, with their newest records. */
export const stillOffered = (chosen: TransferAsset[], offered: TransferAsset[]) =>
  chosen.flatMap(({ id }) => offered.find((asset) => isSameId(asset.id, id)) ?? [])
