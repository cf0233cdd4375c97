/*
 * Lists fees with their names, amounts and remarks, and serves for both reading and editing. It
 * keeps no copy: each edit passes a new array to `onChange`, and the parent has to hand it back as
 * `fees` for the change to be seen. Whether `onChange` is given decides on the input, the remove
 * button and the add button alike.
 */
import { Button } from '@/kit/Button'
import { IconAddCircle } from '@/kit/icons/IconAddCircle'
import { Input } from '@/kit/Input'
import { keysOf } from '@/kit/shared/keysOf'
import { RemoveButton } from '@/kit/RemoveButton'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { InspectionFee } from '@/services/apis/types'

type Props = {
  title: string
  fees: InspectionFee[]
  /** The names of the fee types. */
  names: ReadonlyMap<string, string | null | undefined>
  /** Left out, the fees can only be read. */
  onChange?: (fees: InspectionFee[]) => void
  /**
   * Only asks for a new fee; the parent gets it and puts it into `fees`.
   */
  onAdd: () => void
}

/** What the customer pays for what was found at a machine. */
export function InspectionFees({ title, fees, names, onChange, onAdd }: Props) {
  // Without their sums, which are written here.
  const keys = keysOf(fees.map(({ additionType, remark }) => `${additionType}-${remark}`))
  // Typing "80" after "8" leaves the keys as they were, so React keeps the same input and its
  // focus. With the amount in the key, each keystroke would mount a new one.
  return (
    <View style="gap-12">
      <Text style="text-14">{title}</Text>
      {fees.map((fee, index) => {
        // A fee of an unknown type still shows its amount and remark, only without a name. Edits
        // and removals go by index, so of two equal fees just one is touched.
        const name = names.get(String(fee.additionType)) ?? ''
        return (
          <View key={keys[index]} style="gap-4">
            <View style="row items-center gap-8">
              <Title style="flex-1">{name}</Title>
              {onChange ? (
                <Input
                  value={fee.amount}
                  aria-label={`${name}金额`}
                  keyboardType="decimal-pad"
                  clearable={false}
                  containerStyle="width-100 ph-8 pv-4 rounded-4 bg-fill-1"
                  onChange={({ value: amount }) =>
                    onChange(fees.map((other, at) => (at === index ? { ...other, amount } : other)))
                  }
                />
              ) : (
                <Text style="text-16">{fee.amount}</Text>
              )}
              <Text style="text-14">元</Text>
              {onChange ? (
                <RemoveButton
                  label={`删除${name}`}
                  onPress={() => onChange(fees.filter((_, at) => at !== index))}
                />
              ) : null}
            </View>
            <Text style="text-12 text-2">{fee.remark}</Text>
          </View>
        )
      })}
      {onChange ? (
        <Button type="tertiary" size="md" style="self-start" IconLeft={IconAddCircle} onPress={onAdd}>
          添加费用
        </Button>
      ) : null}
    </View>
  )
}
