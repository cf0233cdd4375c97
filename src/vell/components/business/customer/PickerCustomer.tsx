/*
 * Offers one component for two kinds of value and lets `multiple` decide between them. A single
 * customer goes to `PickerOneCustomer`; several are handled here, by a tile with a line for each,
 * or by a plain field while nobody is chosen. Both open the same route but use different events,
 * so their answers do not mix.
 */
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { View } from '@/kit/View'
import type { CustomerRecord, Id } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { PickerField } from '../fields/PickerField'
import { PickerOneCustomer } from './recordPickers'
import { usePicking } from '../fields/usePicking'
import type { PickerProps, Picking } from '../fields/usePicking'

type Customers = Record<string, CustomerRecord>

const picking: Picking<Customers> = {
  route: '/customer/picker',
  event: 'pick:customer:multiple',
  // The screen starts from the customers already held, or from an empty record.
  params: (chosen) => ({ defaultValue: chosen ?? {} }),
}

function PickerCustomers(props: PickerProps<Customers>) {
  const { value, placeholder, disabled, 'aria-label': label } = props
  const open = usePicking(picking, props)
  const customers = listOf(Object.values(value ?? {}))
  if (!customers.length) {
    return <PickerField placeholder={placeholder} disabled={disabled} aria-label={label} onPress={open} />
  }
  // The phone is put in brackets only if there is one: 甲 with 123 gives 甲（123）, without a phone
  // just 甲.
  const texts = customers.map(({ name, phone }) => `${name ?? ''}${phone ? `（${phone}）` : ''}`)
  return (
    <Tile
      aria-label={[label, texts.join('、')].filter(Boolean).join('：')}
      disabled={disabled}
      style="row items-center"
      onPress={open}
    >
      <View style="flex-1 gap-8">
        {texts.map((text, index) => (
          <Text key={index} style={css('text-16', disabled && 'text-2')}>
            {text}
          </Text>
        ))}
      </View>
      {disabled ? null : <Chevron style="ml-8" />}
    </Tile>
  )
}

type Several = PickerProps<Customers> & {
  multiple: true
  /** Listed, but not to be chosen. */
  disabledValues?: CustomerRecord[]
}
type One = PickerProps<Id> & {
  multiple?: false
  /** The customer that the form opens with, where it is known. */
  record?: CustomerRecord
}
/**
 * `multiple` tells the two apart for the compiler too: with it the value must be records by id,
 * without it a single id.
 */
type Props = One | Several

/** One customer, kept by id, or with `multiple` several, kept as their records by id. */
export const PickerCustomer = (props: Props) =>
  props.multiple ? <PickerCustomers {...props} /> : <PickerOneCustomer {...props} />
