import { listOf } from '@/services/listOf'
import { css } from './css'
import { InputText } from './InputText'
import type { InputChange, InputProps } from './InputText'
import { Text } from './Text'
import { View } from './View'
import type { ViewProps } from './View'

type Texts = Record<string, string | null | undefined>
type GroupField = Omit<InputProps, 'ref' | 'value' | 'onChange'> & { name: string; label: string }

export type InputGroupProps = Omit<ViewProps, 'children' | 'onPress'> & {
  fields?: readonly GroupField[] | null
  /** By name. Every text begins with the label of its field. */
  value?: Texts | null
  disabled?: boolean
  onChange?: (change: InputChange<Texts>) => void
}

/** Several labelled inputs whose value is one record. */
export function InputGroup({ fields, value, disabled, onChange, style, ...props }: InputGroupProps) {
  const change = (name: string, text: string) => {
    const labels = Object.fromEntries(listOf(fields).map((field) => [field.name, field.label]))
    onChange?.({ value: { ...labels, ...value, [name]: labels[name] + text } })
  }
  return (
    <View {...props} style={css('ph-12 rounded-8 bg-fill-1', style)}>
      {listOf(fields).map(({ name, label, ...field }) => (
        <View key={name} style="row items-center min-height-44">
          <Text style="text-2 text-16">{label}</Text>
          <InputText
            aria-label={label}
            disabled={disabled}
            {...field}
            containerStyle={css('flex-1', field.containerStyle)}
            value={(value?.[name] ?? '').replace(label, '')}
            onChange={(event) => change(name, event.value)}
          />
        </View>
      ))}
    </View>
  )
}
