import { startTransition, useEffect, useLayoutEffect, useRef, useState, useSyncExternalStore } from 'react'
import type { ReactNode, RefObject } from 'react'
import { Dimensions } from 'react-native'
import { afterPaint } from '@/services/afterPaint'
import { css } from '../css'
import { Field } from '../Field'
import type { FieldProps, FieldRegistry } from '../Field'
import { plainText } from '../shared/plainText'
import type { ScrollAreaHandle } from '../ScrollArea'
import { Separator } from '../Separator'
import { Text } from '../Text'
import { View } from '../View'
import type { ViewHandle } from '../View'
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

/** So many fields are drawn at first, and twice as many as long as there is room for more. */
const FIRST_FIELDS = 5

/** Phones and browsers both have this method, but React Native's types leave it out. */
type Placed = Partial<Pick<Element, 'getBoundingClientRect'>>

/**
 * All cards of a form. Each field follows the engine by itself: typing in one draws no other. Those below
 * the screen's end are drawn once the others are in sight: begun earlier, they would hold these up.
 */
export function FormFields(props: Shared) {
  const { cards } = props.engine
  const [count, setCount] = useState(FIRST_FIELDS)
  const end = useRef<ViewHandle>(null)
  useLayoutEffect(
    function drawMore() {
      if (!end.current) return
      const place = (end.current as Placed).getBoundingClientRect?.()
      if (!place) setCount(Infinity)
      else if (place.top < Dimensions.get('window').height) setCount(count * 2)
      else afterPaint(() => startTransition(() => setCount(Infinity)))
    },
    [count],
  )
  const isDrawn = (index: number) => index < count
  return (
    <>
      {cards.map((card, index) => {
        const fields = card.fields.filter(isDrawn)
        return fields.length ? <FormCard key={index} {...props} card={card} fields={fields} /> : null
      })}
      {cards.some(({ fields }) => !fields.every(isDrawn)) ? <View ref={end} /> : null}
    </>
  )
}

function FormCard({ card, fields, ...props }: Shared & { card: Card; fields: number[] }) {
  const { engine } = props
  const hasShown = useSyncExternalStore(engine.subscribe, () => engine.hasShown(card))
  const rows = fields.map((index) => <FieldRow key={index} {...props} index={index} />)
  if (!card.group) return rows
  const title = card.group.title as ReactNode
  return (
    <View style={css('mh-12 ph-12 bg-white rounded-8', hasShown && 'mt-12')}>
      {title && hasShown ? <FormTitle>{title}</FormTitle> : null}
      {rows}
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
    tellsAgain,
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
