import { useRef, useState } from 'react'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { Field } from '@/kit/Field'
import { IconAddress } from '@/kit/icons/IconAddress'
import { Input } from '@/kit/Input'
import { Modal } from '@/kit/overlays/Modal'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { AddressRecord } from '@/services/apis/types'
import { Toast } from '@/services/overlays'
import { MapPicker } from './MapPicker'
import { PickerField } from '../fields/PickerField'
import { addressTexts } from './addressTexts'
import type { FormItemProps } from '../fields/FormItem'

type Props = FormItemProps<AddressRecord> & {
  /** False lets the text be corrected by hand once there is one. */
  readOnly?: boolean
  extraAddressMaxLength?: number
  inputStyle?: StylePart
}

const pin = () => <IconAddress width={20} height={20} style={css('text-3')} />

/** An address chosen on a map, with room for what the map does not know. */
export function FormCustomerAddress({
  fieldProps,
  value,
  onChange,
  disabled,
  placeholder = '请选择地址',
  readOnly = true,
  extraAddressMaxLength = 16,
  inputStyle,
  'aria-label': label,
  ref,
  ...mapSettings
}: Props) {
  const sheet = useRef<ModalHandle>(null)
  const chosen = useRef(value)
  const [isPending, setIsPending] = useState(false)
  // Keeps a text in the box where it was typed: `addressTexts` might move it to the other one.
  const [typed, setTyped] = useState<ReturnType<typeof addressTexts>>()
  const isTyped = typed && typed.main + typed.supplement === value?.fullAddress
  const texts = isTyped ? typed : addressTexts(value)
  const isBeside = fieldProps?.layout === 'horizontal'
  const write = (change: { main: string } | { supplement: string }) => {
    const next = { ...texts, ...change }
    const fullAddress = next.main + next.supplement
    setTyped(next)
    onChange?.({ value: fullAddress ? { ...value, fullAddress } : null })
  }

  const open = () => {
    chosen.current = value
    setIsPending(false)
    sheet.current?.show()
  }
  const confirm = () => {
    const address = chosen.current
    if (!address) return Toast.show(placeholder)
    onChange?.({ value: address })
  }

  return (
    <Field {...fieldProps}>
      <>
        <PickerField
          text={texts.main}
          placeholder={placeholder}
          disabled={disabled}
          readOnly={readOnly || !value?.fullAddress}
          renderIcon={pin}
          textStyle={css(isBeside && 'text-14 pt-4', inputStyle)}
          aria-label={label}
          onPress={open}
          onClear={value && !disabled ? () => onChange?.({ value: null }) : undefined}
          onChange={(change) => write({ main: change.value })}
        />
        {texts.hasBase && (!disabled || texts.supplement) ? (
          <View style="gap-8 mt-12">
            <Text style="text-14">补充地址（选填）</Text>
            <Input
              value={texts.supplement}
              maxLength={extraAddressMaxLength}
              disabled={disabled}
              aria-label="补充地址"
              onChange={(change) => write({ supplement: change.value })}
            />
          </View>
        ) : null}
        <Modal.Bottom
          ref={sheet}
          type="confirm"
          title="选择地址"
          persistent
          gestureDisabled
          childrenStyle="height-500"
          confirmDisabled={isPending}
          onConfirm={confirm}
        >
          <MapPicker
            {...mapSettings}
            value={value}
            onChange={(change) => void (chosen.current = change.value)}
            onPending={setIsPending}
          />
        </Modal.Bottom>
      </>
    </Field>
  )
}
