import { useDeferredValue, useEffect, useSyncExternalStore } from 'react'
import type { ReactNode, RefObject } from 'react'
import { css } from '../css'
import { Field } from '../Field'
import type { FieldProps, FieldRegistry } from '../Field'
import { plainText } from '../parts/plainText'
import type { ScrollAreaHandle } from '../ScrollArea'
import { Separator } from '../Separator'
import { Text } from '../Text'
import { View } from '../View'
import type { Card, Settings } from './cards'
import type { CheckedPart, FormEngine } from './engine'
import { FormTitle } from './FormTitle'
import { fieldTypes, formItems } from './registry'
import type { ChangeRecord, FormSettings } from './types'

type Shared = {
  engine: FormEngine
  disabled: boolean
  /** Whether items that draw their own frame may stand in this form. */
  hasFormItems: boolean
  scrollRef?: RefObject<ScrollAreaHandle | null>
}

/** So many fields fill a screen, or nearly. */
const FIRST_FIELDS = 7

/**
 * All cards of a form. Each field follows the engine by itself: typing in one draws no other. The cards
 * below the first screenful are drawn after it has appeared.
 */
export function FormFields(props: Shared) {
  const { cards } = props.engine
  const isWhole = useDeferredValue(true, false)
  const fieldsAbove = (index: number) => cards.slice(0, index).flatMap(({ fields }) => fields).length
  const shown = isWhole ? cards : cards.filter((_, index) => fieldsAbove(index) < FIRST_FIELDS)
  return shown.map((card, index) => <FormCard key={index} {...props} card={card} />)
}

function FormCard({ card, ...props }: Shared & { card: Card }) {
  const { engine } = props
  const hasShown = useSyncExternalStore(engine.subscribe, () => engine.hasShown(card))
  const fields = card.fields.map((index) => <FieldRow key={index} {...props} index={index} />)
  if (!card.group) return fields
  const title = card.group.title as ReactNode
  return (
    <View style={css('mh-12 ph-12 bg-white rounded-8', hasShown && 'mt-12')}>
      {title && hasShown ? <FormTitle>{title}</FormTitle> : null}
      {fields}
    </View>
  )
}

/** Inputs without a value keep a text of their own: an emptied field of these types hands them null. */
const textTypes = new Set(['input', 'inputNumber', 'number', 'inputSearch', 'inputAutocomplete'])

/** Servers send null for what is not set; items know defaults only for what is missing. */
const withoutNulls = (settings: Record<string, unknown>) =>
  Object.fromEntries(Object.entries(settings).filter(([, setting]) => setting !== null))

function FieldRow({ engine, index, disabled, hasFormItems, scrollRef }: Shared & { index: number }) {
  const state = useSyncExternalStore(engine.subscribe, () => engine.read(index))
  const { value, isShown, isRequired, hasLine } = state
  const {
    type,
    name,
    label,
    renderLabel,
    layout,
    prepend,
    append,
    helpText,
    errorText,
    required,
    rules,
    visible,
    clearByNames,
    valueType,
    customType,
    ...settings
  } = state.settings as Settings & FormSettings
  useEffect(() => engine.recheck(index), [engine, index, state])
  if (!isShown) return null

  const isDisabled = disabled || state.isDisabled
  const frame: FieldProps = {
    label,
    renderLabel,
    layout: layout ?? undefined,
    prepend,
    append,
    helpText,
    errorText,
    required: isRequired,
    rules: [(tried: unknown) => engine.checkRules(index, tried)],
    disabled: isDisabled,
    name,
    formRef: engine.frames as RefObject<FieldRegistry>,
    scrollRef,
    style: 'pv-12',
  }
  const item = {
    ...withoutNulls(settings),
    // Nobody is asked to fill in what is only to be read.
    ...(disabled && { placeholder: '-' }),
    'aria-label': plainText(label),
    value: value ?? (textTypes.has(type ?? 'input') ? null : undefined),
    disabled: isDisabled,
    onChange: (record: ChangeRecord) => engine.change(index, record),
  }
  return (
    <>
      {hasLine ? <Separator /> : null}
      <FieldItem
        type={type ?? 'input'}
        item={item}
        frame={frame}
        hasFormItems={hasFormItems}
        setHandle={(handle) => engine.setItem(index, handle)}
      />
    </>
  )
}

type FieldItemProps = {
  type: string
  item: Record<string, unknown>
  frame: FieldProps
  hasFormItems: boolean
  setHandle: (handle: CheckedPart | null) => void
}

function FieldItem({ type, item, frame, hasFormItems, setHandle }: FieldItemProps) {
  const OwnFraming = hasFormItems ? formItems[type] : undefined
  if (OwnFraming) return <OwnFraming {...item} fieldProps={frame} ref={setHandle} />
  const Item = fieldTypes[type]
  if (Item) {
    return (
      <Field {...frame}>
        <Item {...item} />
      </Field>
    )
  }
  return __DEV__ ? <Text style="pv-12 text-12 text-2">{`没有“${type}”类型的表单项`}</Text> : null
}
