/*
 * A modal form that takes one phone number and hands it to whoever owns the sheet. The owner opens
 * it through the ref with a number to start from, typing replaces that number, and confirming
 * checks it before it goes to onSubmit together with the checkbox's choice. The sheet closes by
 * itself once onSubmit answers true; the cancel button and the handle's hide close it without
 * submitting. Opening, switching the checkbox and a valid confirm are each reported.
 */
import { useImperativeHandle, useRef, useState } from 'react'
import type { Ref } from 'react'
import { Button } from '@/kit/Button'
import { CheckBox } from '@/kit/CheckBox'
import { Input } from '@/kit/Input'
import { FieldsCard } from '@/kit/overlays/FieldsCard'
import { Modal } from '@/kit/overlays/Modal'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Farm } from '@/services/farm'
import { isPhoneNumber, PHONE_LENGTH } from '@/services/phoneNumber'

/**
 * An empty string is a valid start for show: the field is then blank, and confirming fails the
 * number check until something is typed.
 */
export type CallerPhoneSheetHandle = { show(phone: string): void; hide(): void }

export type CallerPhone = {
  phone: string
  /** Later calls are made from it too. */
  syncPhone: boolean
}

type Props = {
  ref?: Ref<CallerPhoneSheetHandle>
  /** Calls; without success the number stays for another try. */
  onSubmit: (caller: CallerPhone) => Promise<boolean>
}

/**
 * Params are partial because opening reports the phone alone, the checkbox its own value alone,
 * and confirming both.
 */
const plant = (point: string, params: Partial<CallerPhone>) =>
  Farm.plant({ key: `vell_app_lead_detail_change_phone_${point}`, method: 'click', params })

/** Asks for the phone from which the customer is to be called. */
export function CallerPhoneSheet({ ref, onSubmit }: Props) {
  const modal = useRef<ModalHandle>(null)
  const [phone, setPhone] = useState('')
  const [error, setError] = useState('')
  // Opening the sheet again sets the phone and clears the error but leaves this as it was, so a
  // tick lasts while the component is mounted.
  const [syncPhone, setSyncPhone] = useState(false)
  const hide = () => modal.current?.hide()

  useImperativeHandle(ref, () => ({
    show(current) {
      plant('sw', { phone: current })
      setPhone(current)
      setError('')
      modal.current?.show()
    },
    hide,
  }))

  const change = (value: string) => {
    setPhone(value)
    // The message goes at the first edit; the number is checked again only on the next confirm.
    setError('')
  }
  const changeSync = (value: boolean) => {
    plant('sync_switch_ck', { syncPhone: value })
    setSyncPhone(value)
  }
  const confirm = async () => {
    // The check stands before the report and the submit, so a number that fails it reaches
    // neither.
    if (!isPhoneNumber(phone)) return setError('请输入正确手机号')
    plant('confirm_ck', { phone, syncPhone })
    // Waits for the answer before closing: on false, or when the promise rejects, the sheet stays
    // open with the number still in the field.
    if (await onSubmit({ phone, syncPhone })) hide()
  }

  return (
    <Modal ref={modal} label="修改主叫号码">
      <FieldsCard title="修改主叫号码">
        <Text style="text-2 mb-12">系统默认使用下方号码加密呼出</Text>
        <Input
          aria-label="主叫号码"
          value={phone}
          onChange={({ value }) => change(value)}
          maxLength={PHONE_LENGTH}
          placeholder="填写手机号"
          keyboardType="phone-pad"
          containerStyle="border-0.5 border-border rounded-8 ph-12 pv-10"
        />
        {error ? (
          <Text role="alert" style="text-12 text-danger mt-4">
            {error}
          </Text>
        ) : null}
        <CheckBox
          value={syncPhone}
          onChange={({ value }) => changeSync(value)}
          label="后续默认用此号码呼出"
          style="mt-16"
        />
        <View style="row gap-12 mt-24">
          <Button size="xl" type="tertiary" style="flex-1 ph-8" onPress={hide}>
            取消
          </Button>
          <Button size="xl" style="flex-1 ph-8" onPress={confirm}>
            立即拨打
          </Button>
        </View>
      </FieldsCard>
    </Modal>
  )
}
