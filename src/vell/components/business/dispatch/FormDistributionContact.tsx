import { useRef, useState } from 'react'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Input } from '@/kit/Input'
import { FieldsCard } from '@/kit/overlays/FieldsCard'
import { ModalElement } from '@/kit/overlays/ModalElement'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { View } from '@/kit/View'
import type { Sparse } from '@/services/apis/types'
import { isPhoneNumber, PHONE_LENGTH } from '@/services/phoneNumber'
import { PickerField } from '../fields/PickerField'
import type { PickerProps } from '../fields/usePicking'
import { framed } from '../fields/FormItem'
import { contactText } from './LoadContactsPicker'

export type SiteContact = Sparse<{ name: string; phone: string }>

type Props = PickerProps<SiteContact> & { title?: string }

function SiteContactField({ value, onChange, title, disabled, 'aria-label': label }: Props) {
  const dialog = useRef<ModalHandle>(null)
  const [entry, setEntry] = useState({ name: '', phone: '' })
  const name = entry.name.trim()

  const submit = () => {
    onChange?.({ value: { name, phone: entry.phone } })
    dialog.current?.hide()
  }
  return (
    <>
      <PickerField
        text={value?.name ? contactText(value.name, value.phone) : ''}
        disabled={disabled}
        aria-label={label}
        onPress={() => dialog.current?.show()}
      />
      <ModalElement ref={dialog} label={title} style="items-center">
        <FieldsCard title={title} style="width-327">
          <View style="gap-12 mb-24">
            <Input
              multiline={false}
              aria-label="姓名"
              placeholder="请输入姓名"
              containerStyle={box}
              value={entry.name}
              onChange={({ value }) => setEntry({ ...entry, name: value })}
            />
            <Input
              keyboardType="phone-pad"
              maxLength={PHONE_LENGTH}
              aria-label="联系方式"
              placeholder="请输入联系方式"
              containerStyle={box}
              value={entry.phone}
              onChange={({ value }) => setEntry({ ...entry, phone: value })}
            />
          </View>
          <Button size="xl" disabled={!name || !isPhoneNumber(entry.phone)} onPress={submit}>
            提交
          </Button>
        </FieldsCard>
      </ModalElement>
    </>
  )
}

const box = css('ph-12 height-44 justify-center rounded-8 bg-fill-1')

/** Somebody who loads or unloads on site, typed by hand. */
export const FormDistributionContact = framed(SiteContactField)
