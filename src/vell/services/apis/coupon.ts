import { request } from '@/services/request/endpoint'
import type { Id, Sparse } from './types'

/** The coupon banner of the advertising slots. */
export const coupon = {
  banner: request<Sparse<{ adId: Id }>, { bannerType: number }>('/tolmere/v1/merchantapp/discount/coupon/banner-coupon', 'get'),
}
