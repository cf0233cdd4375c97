import { Apis } from '../apis'
import type { MerchantMetrics } from '../apis/types'
import { todayText } from '../dates'
import { Toast, type IconComponent } from '../overlays'
import { currentSession } from '../session'
import { storage } from '../storage'
import { store } from '../store'
import { initialValues } from './state'

const CACHE_KEY = 'MERCHANT_INFO_CACHE_KEY'

export type MerchantPart =
  'FUND_ACCOUNT' | 'TAKE_ORDER_STATUS' | 'STORE_COMPLETE_RATE_QUERY' | 'STORE_MAIN_PIC'

const settleInKey = () => `SETTLE_IN_STATUS_KEY_${store.state.userInfo.id}`

let hasShownCache = false

async function showCache(session: number) {
  const merchant = await storage.getItem<MerchantMetrics>(CACHE_KEY).catch(() => undefined)
  if (session === currentSession()) store.setState({ merchant: merchant ?? undefined })
}

/** The merchant's figures, his check-in of the day, and whether he has just settled in. */
export const merchantStore = {
  initialValue: initialValues.merchant,

  /** The rank in the city up to which a store is praised. */
  rankLimit: 5,

  /** Loads all figures or the named parts. The first time the cached ones show at once. */
  async refresh(needQuery?: MerchantPart | MerchantPart[]) {
    const session = currentSession()
    if (!hasShownCache) {
      hasShownCache = true
      await showCache(session)
    }
    const wasSigned = store.state.merchant?.signUpToday
    const reply = await Apis.merchant.merchantMetricsDetails({
      methodVersion: 2,
      ...(needQuery && { needQuery: [needQuery].flat() }),
    })
    if (session !== currentSession()) return
    // A reply with some parts only isn't kept: the next start would show it as all there is.
    if (!needQuery) storage.setItem(CACHE_KEY, reply)
    const isMarked = await storage.getItem(settleInKey()).catch(() => false)
    if (session !== currentSession()) return
    const { merchant, isNewSettleIn } = store.state
    // A race: figures that were on their way during the check-in don't know of it.
    const hasSigned = !wasSigned && merchant?.signUpToday
    store.setState({
      merchant: { ...merchant, ...reply, ...(hasSigned && { signUpToday: true }) },
      isNewSettleIn: Boolean(isNewSettleIn || isMarked),
    })
  },

  /** Whether the assistant takes orders. Loaded here only if the home hasn't done so, as when a link leads past it. */
  async loadTakeOrder() {
    if (!store.state.merchant?.takeOrderStatusVO) {
      await merchantStore.refresh('TAKE_ORDER_STATUS').catch(() => undefined)
    }
    return store.state.merchant?.takeOrderStatusVO
  },

  /** `icon` is the check mark of the toast, which only screens can draw. */
  async signNow(icon?: IconComponent) {
    const session = currentSession()
    try {
      const isSigned = await Apis.merchant.sign({ signInType: 1, signInTime: todayText() })
      if (session !== currentSession()) return
      if (isSigned) Toast.show('今日签到成功！', { duration: 3000, icon })
      store.setState({ merchant: { ...store.state.merchant, signUpToday: true } })
    } catch {
      // The tile stays unsigned and can be pressed again.
    }
  },

  /** Remembers that the merchant came through the guide, so that his first home greets him. */
  async newSettleInFlag() {
    storage.setItem(settleInKey(), 1)
  },

  async clearSettleInFlag() {
    const key = settleInKey()
    setTimeout(() => storage.setItem(key, 0), 1000)
  },
}
