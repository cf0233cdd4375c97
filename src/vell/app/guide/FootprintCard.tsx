/*
 * Draws a card from the footprint record: the merchant's name, a badge with his line of business,
 * and his address. The record may have gaps, so the badge is left out without a category and the
 * address is pieced together when there is no full one. The sentence on completeness is fixed text
 * and does not depend on the record.
 */
import { Badge } from '@/kit/Badge'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { IconGuideLocation } from '@/kit/icons/IconGuideLocation'
import { IconTimeCircleFilled } from '@/kit/icons/IconTimeCircleFilled'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { MerchantFootprint } from '@/services/apis/types'

function addressOf({ areaAddressModel: place }: MerchantFootprint) {
  if (!place) return ''
  const { fullAddress, provinceName, cityName, districtName, addressTitle, address } = place
  // An empty full address counts as none. The parts are then joined without separators, skipping
  // those that are missing: 浙江省 and 杭州市 alone give 浙江省杭州市.
  return fullAddress || [provinceName, cityName, districtName, addressTitle, address].filter(Boolean).join('')
}

/** What the platform knows of the merchant already. */
export function FootprintCard({ footprint }: { footprint: MerchantFootprint }) {
  // Only the first business scope is shown; a missing or empty list gives undefined, and with it
  // no badge.
  const category = footprint.storeBusinessScopeModel?.[0]?.categoryName
  // The highlighted piece repeats words of the sentence on completeness, so the two have to change
  // together.
  return (
    <Card>
      <View style="row items-center">
        <IconGuideLocation width={18} height={18} style={css('text-primary')} />
        <Text style="text-primary text-14 text-500 ml-6">在Quarlo上发现了您的足迹</Text>
      </View>
      <View style="row items-center mt-12">
        <Text role="heading" numberOfLines={2} style="flex-1 text-1 text-17 text-500">
          {footprint.merchantName}
        </Text>
        {category ? (
          <Badge color="purple" size="md" style="ml-8">
            {category}
          </Badge>
        ) : null}
      </View>
      <Text style="text-2 text-14 mt-4">{addressOf(footprint)}</Text>
      <View style="row items-center mt-12 ph-12 pv-8 rounded-8 bg-warning-6">
        <IconTimeCircleFilled width={16} height={16} style={css('text-warning')} />
        <Text
          style="text-2 text-13 ml-6"
          highlightedTexts={['仅40%']}
          highlightedStyle="text-warning text-500"
        >
          商户信息完整度仅40%
        </Text>
      </View>
    </Card>
  )
}
