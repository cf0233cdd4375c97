import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { CouponGroup } from '@/services/apis/types'
import { numberOf } from '@/services/numberOf'

/** Coupons of one kind. */
export const CouponTicket = ({ coupon }: { coupon: CouponGroup }) => (
  <View style="row items-center bg-danger-6 border-0.5 border-danger-4 rounded-8 overflow-hidden">
    <View style="width-96 items-center pv-12">
      <Text style="text-12 text-danger">
        ¥<Text style="text-24 text-600 text-din">{coupon.discountAmount ?? '-'}</Text>
      </Text>
      <Text numberOfLines={1} style="text-12 text-danger">
        {coupon.fullMinusRuleDesc}
      </Text>
    </View>
    <View style="flex-1 gap-4 pl-12 pr-32 border-left-0.5 border-dashed border-danger-4">
      <Text numberOfLines={1} style="text-14 text-500">
        {coupon.name || '-'}
      </Text>
      <Text numberOfLines={1} style="text-12 text-2">
        {coupon.expireDayDesc}
      </Text>
    </View>
    {numberOf(coupon.couponCount) > 1 ? (
      <View style="absolute top-0 right-0 bg-danger ph-6 rounded-bottom-left-8">
        <Text style="text-11 line-height-18 text-white">{`${coupon.couponCount}张`}</Text>
      </View>
    ) : null}
  </View>
)
