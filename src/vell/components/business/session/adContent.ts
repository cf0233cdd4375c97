import { Apis } from '@/services/apis'
import type { AdContent, AdReply } from '@/services/apis/types'
import { readJson } from '@/services/readJson'
import { store } from '@/services/store'

const places = ['lat', 'lng', 'provinceCode', 'cityCode', 'districtCode'] as const

/** Where the user's shop is, as far as it is known: advertisements are sold by places. */
export function placeOfUser() {
  const { userExtra } = store.state
  const known = places.flatMap((name) => {
    const value = userExtra?.[name]
    return value == null || value === '' ? [] : [[name, value]]
  })
  return Object.fromEntries(known) as object
}

/** `content` is the JSON text of what the place shows. */
export function readAd({ content, taskId, materialId }: AdReply): AdContent | null {
  const record = readJson(content ?? '')
  return record !== null && typeof record === 'object' ? { ...record, taskId, materialId } : null
}

/** What is advertised at a place now; nothing where there is no picture to show. */
export async function loadAd(placementId: string) {
  const reply = await Apis.merchant.ad.load({ placementId, ...placeOfUser() })
  const ad = reply?.content ? readAd(reply) : null
  return ad?.image ? ad : undefined
}
