import { useImperativeHandle } from 'react'
import type { ReactNode, Ref } from 'react'
import { css } from './css'
import type { StylePart } from './css'
import { Node } from './Node'
import { ChoiceMark } from './ChoiceMark'
import { quietHandle } from './shared/quietHandle'
import type { QuietHandle } from './shared/quietHandle'
import { Touchable } from './Touchable'
import type { TouchableProps } from './Touchable'

export type RadioProps = Omit<TouchableProps, 'ref' | 'children' | 'onPress'> & {
  ref?: Ref<QuietHandle>
  /** The owner's value: the radio is checked when it equals `trueValue`. */
  value?: unknown
  trueValue?: unknown
  label?: ReactNode
  labelStyle?: StylePart
  /** In place of the mark and the label. */
  children?: (state: { checked: boolean; disabled: boolean; label: ReactNode }) => ReactNode
  onChange?: (change: { value: unknown; label: ReactNode }) => void
}

/** One round choice. It keeps no state and never unchecks itself: that is up to its owner. */
export function RadioButton({
  ref,
  value,
  trueValue = true,
  label,
  labelStyle,
  disabled,
  children,
  onChange,
  style,
  ...props
}: RadioProps) {
  // An option from a tree also has `children`: its branches, which are not drawn.
  const draw = typeof children === 'function' ? children : undefined
  const isChecked = value === trueValue
  const isDisabled = Boolean(disabled)
  useImperativeHandle(ref, () => quietHandle)
  return (
    <Touchable
      role="radio"
      aria-checked={isChecked}
      hitSlop={10}
      {...props}
      disabled={isDisabled}
      style={draw ? style : css('row items-center', isDisabled && 'opacity-0.6', style)}
      onPress={() => onChange?.({ value: trueValue, label })}
    >
      {draw ? (
        draw({ checked: isChecked, disabled: isDisabled, label })
      ) : (
        <>
          <ChoiceMark isChecked={isChecked} />
          {label ? <Node style={css('text-16 ml-10', labelStyle)}>{label}</Node> : null}
        </>
      )}
    </Touchable>
  )
}
