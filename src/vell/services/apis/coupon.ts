import { request } from '@/services/request/endpoint'

/** The coupon banner of the advertising slots. */
export const coupon = {
  banner: request('/tolmere/v1/merchantapp/discount/coupon/banner-coupon', 'get'),
}
