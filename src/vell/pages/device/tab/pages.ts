import { pagesOf } from '@/kit/pagesOf'
import { Apis } from '@/services/apis'
import { store } from '@/services/store'

/** Notes when rows were loaded, so that a much later return to the tab loads them anew. */
async function noted<Reply>(reply: Promise<Reply>) {
  const rows = await reply
  store.setState({ tabDeviceOnFocusTimestamp: Date.now() })
  return rows
}

export const loadTypes = pagesOf((query: { page: number; size: number }) =>
  noted(Apis.device.getHomeDeviceList(query)),
)

export const loadGoods = pagesOf((query: { page: number; size: number }) => noted(Apis.device.list(query)))
