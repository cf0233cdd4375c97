import {
  useContext,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import type { ReactNode, Ref } from 'react'
import { TextInput } from 'react-native'
import type { BlurEvent, FocusEvent, KeyboardTypeOptions, TextInputProps, TextStyle } from 'react-native'
import { isBrowser, isIOS } from '@/phone/platform'
import { typedNumber, typedTel } from '@/services/phoneNumber'
import { Button } from './Button'
import { css, styleVariables } from './css'
import type { StylePart } from './css'
import { useComposition } from './hooks/useComposition'
import { IconCloseCircleFilled } from './icons/IconCloseCircleFilled'
import './typing/aboveKeyboard'
import { keepCaret } from './typing/caret'
import { fieldColors, oneLine } from './typing/fieldLook'
import { holdTyping } from './typing/finishTyping'
import { numberText, withZero } from './typing/numberText'
import { startNumber } from './typing/startNumber'
import { useLengthLimit } from './typing/useLengthLimit'
import { useTextHeight } from './typing/useTextHeight'
import { Text } from './Text'
import { PixelDensity } from './TextSize'
import { View } from './View'

/** What text inputs hand to `onChange`; `data` is the record of a chosen suggestion. */
export type InputChange<Value = string> = { value: Value; data?: unknown; nativeEvent?: { text: string } }

type Replaced = 'value' | 'defaultValue' | 'onChange' | 'onBlur' | 'onPress' | 'style' | 'maxLength'

export type InputProps = Omit<TextInputProps, Replaced> & {
  ref?: Ref<TextInput>
  /** Without it the input keeps a text of its own. */
  value?: string | number | null
  defaultValue?: string | number | null
  /** 250 when left out. */
  maxLength?: number | null
  /** For notes: Enter begins a new line there. False keeps also a long text from wrapping. */
  multiline?: boolean
  /** For a number other than a phone's, which people paste in groups: it is kept in one piece. */
  ungrouped?: boolean
  clearable?: boolean
  /** Shows how many characters are written. */
  countable?: boolean
  disabled?: boolean
  readOnly?: boolean
  /** Makes a disabled or read-only input a button, as in fields that open a picker. */
  onPress?: () => void
  onChange?: (change: InputChange) => void
  onBlur?: (event: { nativeEvent: { text: string } }) => void
  /**
   * The user is done with his text: he has left the field or pressed something else, which on phones leaves the focus
   * in it. What a text brings about only then belongs here: `onBlur` would come too late for the button that sends it.
   */
  onDone?: () => void
  style?: StylePart
  inputStyle?: StylePart
  containerStyle?: StylePart
  /** Before the text, inside the container's frame. */
  prepend?: ReactNode
}

/** With these keyboards the focus selects the whole text: amounts are typed anew, phone numbers are corrected. */
const numberKeyboards: readonly (KeyboardTypeOptions | undefined)[] = ['decimal-pad', 'number-pad', 'numeric']

const noop = () => undefined

const textOf = (value: string | number | null | undefined) => String(value ?? '')

/** A text input without a frame; a `Field` or the container's style gives it one. */
export function InputText({
  ref,
  value,
  defaultValue,
  placeholder = '请输入',
  maxLength = 250,
  multiline,
  ungrouped = false,
  clearable = true,
  countable = false,
  disabled = false,
  readOnly = false,
  keyboardType,
  secureTextEntry,
  allowFontScaling = false,
  onPress,
  onChange,
  onChangeText,
  onFocus,
  onBlur,
  onDone,
  style,
  inputStyle,
  containerStyle,
  prepend,
  'aria-label': label,
  ...props
}: InputProps) {
  const input = useRef<TextInput>(null)
  const isTyped = useRef(false)
  const [ownText, setOwnText] = useState(textOf(defaultValue))
  const [isFocused, setIsFocused] = useState(false)

  const text = value === undefined ? ownText : textOf(value)
  const isLocked = disabled || readOnly
  const isButton = isLocked && onPress !== undefined
  const isForWords = !keyboardType && !secureTextEntry
  // Digits and passwords never wrap.
  const isWrapping = multiline !== false && isForWords
  const isNote = isWrapping && multiline === true
  const isNumber = numberKeyboards.includes(keyboardType)
  const isDecimal = keyboardType === 'decimal-pad'
  const cleanNumber = keyboardType === 'phone-pad' ? typedTel : ungrouped ? typedNumber : undefined
  const length = useLengthLimit(isIOS && isForWords && !cleanNumber ? maxLength : undefined)
  // A pasted number is cleaned before it is cut.
  const limit = cleanNumber || isNumber ? undefined : length.systemLimit || maxLength
  const look = css('text-16 flex-1', disabled ? 'text-2' : 'text-1', isWrapping && 'line-height-24')
  const ownStyle = css(style, inputStyle)
  const isBox = ownStyle.height !== undefined || ownStyle.backgroundColor !== undefined
  const frame = css(containerStyle)
  const isFramed = frame.backgroundColor !== undefined || frame.borderWidth !== undefined
  const isRinged = isBrowser && isFocused

  const read = (typed: string, before: string) => {
    const most = maxLength || Infinity
    if (isNumber) return numberText(before, typed, most, isDecimal)
    const line = isNote ? typed : typed.replace(/[\r\n]+/g, '')
    return cleanNumber ? cleanNumber(text, line, most) : length.whileTyping(text, line)
  }
  const change = (typed: string, before: string) => {
    const newText = isLocked ? undefined : read(typed, before)
    if (newText !== undefined) {
      isTyped.current = true
      if (value === undefined) setOwnText(newText)
      onChange?.({ value: newText, nativeEvent: { text: newText } })
      onChangeText?.(newText)
    }
    keepCaret(input.current)
    return newText ?? before
  }
  const typing = useComposition(text, change)
  const isClearShown = clearable && !isLocked && isFocused && typing.value !== ''
  useTextHeight(input, isWrapping && ownStyle.height === undefined, typing.value, isClearShown)
  const clear = () => typing.finish('')
  // React Native's own `clear` calls no `onChangeText`: the next drawing would bring the text back.
  useImperativeHandle(ref, () => Object.assign(input.current!, { clear }))

  const focus = (event: FocusEvent) => {
    setIsFocused(true)
    length.begin(text)
    onFocus?.(event)
  }
  const cut = () => {
    const whole = isDecimal ? withZero(text) : length.whenDone(text)
    if (whole !== text) change(whole, text)
    return whole
  }
  const finish = useEffectEvent(() => {
    const isCut = cut() !== text
    if (!onDone || !isTyped.current) return isCut
    isTyped.current = false
    onDone()
    return true
  })
  useEffect(() => (isFocused ? holdTyping(() => finish()) : undefined), [isFocused])
  const isSelected = props.selectTextOnFocus !== false
  const isTaken = useEffectEvent((typed: string, before: string) => read(typed, before) !== undefined)
  useEffect(() => {
    if (isFocused && isNumber)
      return startNumber(input.current, isSelected, (typed, before) => isTaken(typed, before))
  }, [isFocused, isNumber, isSelected])
  // React Native leaves the focus in a field that is removed, and Android hands it on to the page's first one: the keyboard
  // stayed open there, and the next digit replaced its number.
  useLayoutEffect(() => {
    const field = input.current
    return () => field?.blur()
  }, [])
  const blur = (event: BlurEvent) => {
    setIsFocused(false)
    const whole = cut()
    isTyped.current = false
    onDone?.()
    onBlur?.({
      ...event,
      nativeEvent: { text, ...event.nativeEvent, ...(whole !== text && { text: whole }) },
    })
  }

  return (
    <View style={css(isRinged && isFramed && styles.ring, frame)}>
      <View
        style={css('row items-center', isRinged && !isFramed && styles.looseRing)}
        aria-hidden={isButton || undefined}
      >
        {prepend}
        <TextInput
          returnKeyType={isNote ? undefined : 'done'}
          onSubmitEditing={isNote ? undefined : noop} // without a listener Enter would add a line in browsers
          // Android selects the text again whenever a focused field is laid out anew, as when the clear button appears.
          selectTextOnFocus={isNumber && !isBrowser && !isFocused}
          {...fieldColors}
          {...props}
          {...(isBrowser
            ? { readOnly: isLocked, rows: 1, blurOnSubmit: !isNote }
            : {
                showSoftInputOnFocus: !readOnly,
                submitBehavior: isNote ? 'newline' : 'blurAndSubmit',
                // The button above an iPhone's number keyboard. iPhones reuse native fields: a wrapping one that becomes a
                // one-line one gets the button only if it had none before.
                inputAccessoryViewButtonLabel: isWrapping ? undefined : '完成',
                // An iPhone sets blanks around what is pasted beside other digits: they would make two numbers of it.
                smartInsertDelete: isNumber ? false : undefined,
                // On iPhones the page follows the caret only where the text can't scroll by itself.
                scrollEnabled: ownStyle.height !== undefined,
              })}
          {...(isButton && { tabIndex: -1 })}
          ref={input}
          aria-label={label}
          aria-disabled={disabled || undefined}
          editable={!disabled}
          value={typing.value}
          placeholder={placeholder}
          // A stored text may be longer than the limit: Android would cut it, and iPhones would let nobody shorten it.
          maxLength={limit ? Math.max(limit, text.length) : undefined}
          multiline={isWrapping}
          keyboardType={keyboardType}
          secureTextEntry={secureTextEntry}
          allowFontScaling={allowFontScaling}
          maxFontSizeMultiplier={useContext(PixelDensity)}
          onChangeText={typing.change}
          onFocus={focus}
          onBlur={blur}
          style={[
            styles.target,
            isBrowser && ending,
            look,
            isBox && styles.box,
            ownStyle,
            !isWrapping && oneLine(css(look, ownStyle)),
          ]}
        />
        {isClearShown ? (
          <Button
            type="flat"
            aria-label="清除"
            tabIndex={-1} // it is gone once the focus has left the text
            hitSlop={20}
            throttleTime={0}
            keyboardPreserved
            style="ml-12 min-height-24 z-9"
            onPress={clear}
          >
            <IconCloseCircleFilled width={16} height={16} style={css('text-2')} />
          </Button>
        ) : null}
      </View>
      {countable ? (
        <Text style={css('text-12 text-right mt-6', text ? 'text-2' : 'text-3')}>
          {maxLength ? `${text.length}/${maxLength}` : text.length}
        </Text>
      ) : null}
      {isButton ? (
        <Button
          type="flat"
          aria-label={[label, text || placeholder].filter(Boolean).join('：')}
          hitSlop={12}
          style="absolute left-0 right-0 top--8 bottom--8"
          onPress={onPress}
        />
      ) : null}
    </View>
  )
}

/** Browsers would cut a long placeholder in the middle of a character. */
const ending = { textOverflow: 'ellipsis' } as TextStyle

const ring = { outlineWidth: 1.5, outlineStyle: 'solid', outlineColor: styleVariables.colorBrand3 } as const

const styles = css.create({
  // High enough for a thumb: negative margins let the padding reach over the gaps above and below.
  target: css('pv-10 mv--8 ph-0 min-height-44 min-width-0 no-outline', { textAlignVertical: 'top' }),
  box: 'mv-0',
  // The browser's own focus ring would leave out the clear button.
  ring,
  looseRing: css('rounded-2', ring, { outlineOffset: 4 }),
})
