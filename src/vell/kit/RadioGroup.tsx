import { useState } from 'react'
import { css } from './css'
import { RetryLink } from './parts/RetryLink'
import { useOptions } from './parts/useOptions'
import type { OptionsRequest } from './parts/useOptions'
import { RadioButton } from './RadioButton'
import type { RadioProps } from './RadioButton'
import { View } from './View'

type Option = Record<string, unknown>

export type RadioGroupProps = Omit<RadioProps, 'ref' | 'trueValue' | 'label'> & {
  /** Their entries go to their radios, over the group's: {label, trueValue, disabled}. */
  options?: readonly Option[] | null
  /** Loads the options once. */
  request?: OptionsRequest<Option>
  labelKey?: string
  valueKey?: string
  layout?: 'horizontal' | (string & {})
}

/** Radios for one value, in a row or a column. */
export function RadioGroup({
  options,
  request,
  labelKey = 'label',
  valueKey = 'value',
  layout = 'horizontal',
  style,
  'aria-label': label,
  ...props
}: RadioGroupProps) {
  const [firstRequest] = useState(() => request)
  const { shown, retry } = useOptions(options, firstRequest)
  if (retry) return <RetryLink onPress={retry} />
  return (
    <View
      role="radiogroup"
      aria-label={label}
      style={layout === 'horizontal' ? 'row wrap mt--10' : 'items-start mt--10'}
    >
      {shown.map((option, index) => {
        // The group's `value` is the one that tells which radio is checked.
        const { value: _, ...settings } = option
        return (
          <RadioButton
            key={index}
            label={option[labelKey] as RadioProps['label']}
            trueValue={option[valueKey]}
            {...props}
            style={css('mr-32 mt-10 min-height-34 max-width-100%', style)}
            {...settings}
          />
        )
      })}
    </View>
  )
}
