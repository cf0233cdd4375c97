import { useState } from 'react'
import { css } from './css'
import { RetryLink } from './RetryLink'
import { useOptions } from './hooks/useOptions'
import type { OptionsRequest } from './hooks/useOptions'
import { RadioButton } from './RadioButton'
import type { RadioProps } from './RadioButton'
import { View } from './View'

type Option = Record<string, unknown>

export type RadioGroupProps = Omit<RadioProps, 'ref' | 'trueValue' | 'label'> & {
  /** Entries such as `disabled` become properties of the option's radio and win over the group's. */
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
        // An option's own `value` must not replace the group's, which tells the checked radio.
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
