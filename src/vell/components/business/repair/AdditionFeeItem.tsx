import { css } from '@/kit/css'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { AdditionFee } from '@/services/apis/types'
import { priceUtil } from '@/services/money'
import { Money } from '../costs/Money'
import { VoucherTiles } from '../costs/VoucherTiles'
import { ClaimBadge } from '../costs/ClaimBadge'

type Props = { fee?: AdditionFee | null; index?: number }

/** One further fee of an excavator's repair, with its vouchers. */
export const AdditionFeeItem = ({ fee, index = 0 }: Props) => (
  <View style={css('gap-8', index > 0 && 'mt-12')}>
    <View style="row items-center gap-8">
      <Text numberOfLines={1} style={css({ flexShrink: 1 })}>
        {fee?.feeName || '-'}
      </Text>
      <ClaimBadge claim={fee?.claim} />
      <Money amount={priceUtil.toTwoFloat(fee?.feeAmount)} style={{ marginLeft: 'auto' }} />
    </View>
    <VoucherTiles files={fee?.voucherFiles} />
  </View>
)
