import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { AdditionFee } from '@/services/apis/types'
import { money, priceUtil } from '@/services/money'
import { LineList } from './LineList'
import { LineTile } from './LineTile'
import { Money } from './Money'
import { useLines } from './useLines'
import type { PickerProps } from '../fields/usePicking'
import { ClaimBadge } from './ClaimBadge'

const FORM = '/repair/addition-fee/form'

type Answer = { data?: AdditionFee | null; index?: number }

const answers = {
  event: 'change:addition-fee' as const,
  merge(fees: AdditionFee[], { data, index = fees.length }: Answer) {
    if (!data) return
    return index < fees.length ? fees.map((fee, at) => (at === index ? data : fee)) : [...fees, data]
  },
}

/** The fees of a repair beside its parts; each is filled in on a screen of its own. */
export function AdditionFees(props: PickerProps<AdditionFee[]>) {
  const { lines: fees, report, open } = useLines(answers, props)
  const total = money.add(...fees.map(({ feeAmount }) => feeAmount))

  return (
    <View>
      <View style="row items-center justify-between min-height-24 mb-12">
        <Title>附加费用</Title>
        {money.compare(total, 0) > 0 ? (
          <Text style="text-2">
            合计 <Money amount={money.print(total)} style="text-1 text-500" />
          </Text>
        ) : null}
      </View>
      <Separator style={fees.length ? '' : 'mb-12'} />
      <LineList
        lines={fees}
        emptyText="未添加附加费用"
        onAdd={() => open(FORM, { data: undefined, index: fees.length })}
      >
        {(fee, index) => (
          <LineTile
            photos={fee.voucherFiles ?? []}
            title={fee.feeName}
            titleEnd={<Money amount={priceUtil.toTwoFloat(fee.feeAmount)} style={{ marginLeft: 'auto' }} />}
            onPress={() => open(FORM, { data: fee, index })}
            onDelete={() => report(fees.filter((_, at) => at !== index))}
          >
            <View style="row">
              <ClaimBadge claim={fee.claim} />
            </View>
          </LineTile>
        )}
      </LineList>
    </View>
  )
}
