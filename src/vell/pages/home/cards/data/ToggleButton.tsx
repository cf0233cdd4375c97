/*
 * Draws a row of radio buttons for a value that the caller keeps: a press only reports the new
 * choice, and the mark moves once the caller passes it back as `value`.
 */
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { View } from '@/kit/View'

type Props<Value> = {
  options: { value: Value; label: string }[]
  value: Value
  /**
   * Not called when the option that is already chosen is pressed, so callers hear of real changes
   * only.
   */
  onChange: (value: Value) => void
}

/** Chooses one of two values. */
export const ToggleButton = <Value extends string>({ options, value, onChange }: Props<Value>) => (
  <View role="radiogroup" style="row">
    {options.map((option) => {
      const isMarked = options.length === 2 && option.value === value
      return (
        <Button
          key={option.value}
          type="flat"
          role="radio"
          aria-checked={isMarked}
          throttleTime={0}
          hitSlop={{ top: 10, bottom: 10 }}
          style={css('height-24 ph-8 rounded-4', isMarked ? 'bg-primary' : 'bg-fill-1')}
          textStyle={css('text-12', isMarked ? 'text-white' : 'text-2')}
          onPress={() => option.value !== value && onChange(option.value)}
        >
          {option.label}
        </Button>
      )
    })}
  </View>
)
