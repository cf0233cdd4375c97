import { Fragment, isValidElement, useEffect, useImperativeHandle, useRef, useState } from 'react'
import type { ElementType, ReactNode, Ref, RefObject } from 'react'
import { css } from './css'
import type { StylePart } from './css'
import { firstRefusal, isEmpty, requiredMessage } from './form/check'
import { Node } from './Node'
import { FieldLabel } from './FieldLabel'
import { plainText } from './shared/plainText'
import type { ScrollAreaHandle } from './ScrollArea'
import { View } from './View'
import type { ViewHandle, ViewProps } from './View'

type ScrollRef = RefObject<ScrollAreaHandle | null>

export type FieldHandle = {
  /** Brings the field into sight and its item into focus. */
  focus(): void
  getValue(): unknown
  setValue(value: unknown): void
  /** True when the field FAILS. From now on every change is checked. */
  validate(value?: unknown): boolean
  /** For values that did not come through the item: updates a message that shows already, and brings up no new one. */
  recheck(value: unknown): void
}

/** What an item may offer in its handle. Its `validate`, true for a failure too, takes the place of the rules. */
export type FieldItemHandle = {
  focus?(options: { scrollRef?: ScrollRef }): void
  validate?(value?: unknown): boolean
}

/** The fields of a form by name. */
export type FieldRegistry = Record<string, RefObject<FieldHandle | null>>

export type FieldProps = Omit<ViewProps, 'ref' | 'children'> & {
  ref?: Ref<FieldHandle>
  label?: ReactNode
  /** Stands in the label's place. */
  renderLabel?: ReactNode | (() => ReactNode)
  required?: boolean
  /** In their order; the first result that is not true is the message. */
  rules?: ((value: never) => unknown)[]
  /** "vertical" puts the label above the item, any other value beside it. */
  layout?: string
  prepend?: ReactNode
  append?: ReactNode
  /** A message from outside, in place of the field's own. */
  errorText?: ReactNode
  helpText?: ReactNode
  disabled?: boolean
  /** Checks every change from the start, not only after the first blur or `validate`. */
  defaultValidating?: boolean
  formRef?: RefObject<FieldRegistry>
  name?: string
  scrollRef?: ScrollRef
  style?: StylePart
  /** One item is wired to the field; several elements are only framed. */
  children?: ReactNode
}

type ItemEvent = { value?: unknown }
type ItemProps = Record<string, unknown> & {
  value?: unknown
  defaultValue?: unknown
  onChange?: (event: ItemEvent) => void
  onBlur?: (event: unknown) => void
}

/** Lists a field in its form. The returned clean-up takes it out again, so that only mounted fields are validated. */
function enterForm(
  fields: FieldRegistry | undefined,
  name: string | undefined,
  field: FieldRegistry[string],
) {
  if (!fields || !name) return
  fields[name] = field
  return () => {
    if (fields[name] === field) delete fields[name]
  }
}

/** The frame round one form item: label, item, message and help. */
export function Field({
  ref,
  label,
  renderLabel,
  required = false,
  rules = [],
  layout = 'vertical',
  prepend,
  append,
  errorText,
  helpText,
  disabled = false,
  defaultValidating = false,
  formRef,
  name,
  scrollRef,
  style,
  children,
  ...props
}: FieldProps) {
  const item = isValidElement<ItemProps>(children) && children.type !== Fragment ? children : null
  const ownValue = item?.props.value
  const box = useRef<ViewHandle>(null)
  const itemRef = useRef<FieldItemHandle>(null)
  const handleRef = useRef<FieldHandle>(null)
  const isValidating = useRef(defaultValidating)
  const held = useRef(item?.props.defaultValue)
  const [shownValue, setShownValue] = useState(item?.props.defaultValue)
  const [message, setMessage] = useState<unknown>('')

  const hold = (value: unknown) => {
    held.current = value
    setShownValue(value)
  }

  const validate = (given?: unknown) => {
    const value = given === undefined ? (ownValue ?? held.current) : given
    isValidating.current = true
    if (required && isEmpty(value)) {
      setMessage(requiredMessage)
      return true
    }
    if (itemRef.current?.validate) {
      setMessage('')
      return itemRef.current.validate(value) === true
    }
    const refused = firstRefusal(rules as ((value: unknown) => unknown)[], value)
    setMessage(refused?.message)
    return refused !== null
  }

  const handle: FieldHandle = {
    focus() {
      void scrollRef?.current?.scrollIntoView(box.current, {
        getScrollPosition: (_, field, offset) => ({ x: 0, y: field.y + offset.y - field.height - 50 }),
      })
      itemRef.current?.focus?.({ scrollRef })
    },
    getValue: () => held.current,
    setValue: hold,
    validate,
    recheck(value) {
      if (message || (isValidating.current && itemRef.current?.validate)) validate(value ?? null)
    },
  }
  useImperativeHandle(handleRef, () => handle)
  useImperativeHandle(ref, () => handle)

  useEffect(() => enterForm(formRef?.current, name, handleRef), [formRef, name])

  const hasOwnValue = ownValue != null
  useEffect(
    function forgetEmptiedValue() {
      // Once the owner has emptied the item, the last value that the field remembers is out of date.
      if (hasOwnValue) return () => void (held.current = undefined)
    },
    [hasOwnValue],
  )

  const change = (event: ItemEvent) => {
    hold(event?.value)
    if (isValidating.current) validate(event?.value ?? null)
    item?.props.onChange?.(event)
  }
  const blur = (event: unknown) => {
    isValidating.current = true
    item?.props.onBlur?.(event)
  }

  const Item = item?.type as ElementType
  const isRow = layout !== 'vertical'
  const shownMessage = errorText || message
  return (
    <View role="group" aria-label={plainText(label)} {...props} ref={box} style={css('bg-white', style)}>
      <View style={css(isRow ? 'row items-center gap-12' : 'gap-8')}>
        {label ? (
          <View style={css('row items-center', isRow && 'min-width-98 max-width-140')}>
            <FieldLabel label={label} renderLabel={renderLabel} isOptional={!required} isQuiet={disabled} />
          </View>
        ) : null}
        <View style={css('row items-center gap-12', isRow && 'flex-1')}>
          {prepend ? <Node style="text-1 text-16">{prepend}</Node> : null}
          <View style="flex-1">
            {item ? (
              <Item
                key={item.key}
                aria-label={plainText(label)}
                value={shownValue}
                disabled={disabled}
                {...item.props}
                ref={itemRef}
                onBlur={blur}
                onChange={change}
              />
            ) : (
              <Node>{children}</Node>
            )}
          </View>
          {append ? <Node style="text-1 text-16">{append}</Node> : null}
        </View>
      </View>
      {shownMessage ? (
        <View style="mt-8" role="alert">
          <Node style="text-12 text-danger">{shownMessage as ReactNode}</Node>
        </View>
      ) : null}
      {helpText ? (
        <View style="mt-8">
          <Node style="text-12 text-2">{helpText}</Node>
        </View>
      ) : null}
    </View>
  )
}
