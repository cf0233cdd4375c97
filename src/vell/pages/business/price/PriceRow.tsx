import { Input } from '@/kit/Input'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { RefitItem } from '@/services/apis/types'

type Props = { item: RefitItem; disabled: boolean; onChange: (price: string) => void }

/** What one refit costs for one machine. */
export const PriceRow = ({ item, disabled, onChange }: Props) => (
  <>
    <Separator />
    <View style="row items-center gap-12 pv-12">
      <Text style="text-14">{item.refitItemFullName}</Text>
      <Input
        aria-label={item.refitItemFullName ?? undefined}
        value={item.interiorWarehouseRefitPrice ?? ''}
        maxLength={4}
        multiline={false}
        keyboardType="number-pad"
        clearable={false}
        disabled={disabled}
        containerStyle="flex-1"
        inputStyle="text-right"
        onChange={({ value }) => onChange(value)}
      />
      <Text style="text-14 text-2">{item.refitUnit}</Text>
    </View>
  </>
)
