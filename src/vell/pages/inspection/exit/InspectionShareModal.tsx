import { useImperativeHandle, useRef, useState } from 'react'
import type { Ref } from 'react'
import { ModalShare, shareCommonParams } from '@/components/business/screen/ModalShare'
import { Button } from '@/kit/Button'
import type { StylePart } from '@/kit/css'
import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { useLater } from '@/kit/hooks/useLater'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Input } from '@/kit/Input'
import { FieldsCard } from '@/kit/overlays/FieldsCard'
import { ModalElement } from '@/kit/overlays/ModalElement'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { Text } from '@/kit/Text'
import { Apis } from '@/services/apis'
import type { HeldId } from '@/services/apis/types'
import { isPhoneNumber, PHONE_LENGTH } from '@/services/phoneNumber'

export type InspectionShareHandle = { show: () => void; hide: () => void }

type Props = { ref?: Ref<InspectionShareHandle>; noticeTicketId: HeldId; style?: StylePart }

/** How long the dialog takes to close, in milliseconds: the share sheet opens after that. */
const pause = 500

/** Sends the customer's person a link by which he inspects what leaves his site. */
export function InspectionShareModal({ ref, noticeTicketId, style }: Props) {
  const modal = useRef<ModalHandle>(null)
  const [phone, setPhone] = useState('')
  const [error, setError] = useState('')
  const later = useLater()
  const isStillFocused = useIsStillFocused()

  const hide = () => modal.current?.hide()
  useImperativeHandle(ref, () => ({ show: () => modal.current?.show(), hide }))

  const share = (webpageUrl: string) =>
    ModalShare.show({
      ...shareCommonParams,
      shareType: 'LINK',
      shareScenes: ['SESSION', 'SESSION_WORK'],
      title: '退场验机',
      webpageUrl,
    })

  const { submit } = useSubmit(
    async () => {
      const url = await Apis.excavator.exit.getExitCheckDeviceH5Url({ noticeId: noticeTicketId, phone })
      if (!url) throw new Error('未能生成验机链接，请重试')
      return url
    },
    {
      onDone(url) {
        hide()
        later(pause, () => isStillFocused() && share(url))
      },
    },
  )
  const check = () => (isPhoneNumber(phone) ? submit() : setError('请输入正确的手机号'))

  return (
    <ModalElement ref={modal} label="完善授权人">
      <FieldsCard title="完善授权人" style={style}>
        <Input
          value={phone}
          maxLength={PHONE_LENGTH}
          keyboardType="phone-pad"
          placeholder="请输入授权人手机号"
          aria-label="授权人手机号"
          containerStyle="border-1 border-line-2 rounded-8 ph-12 pv-10"
          onChange={({ value }) => {
            setPhone(value)
            setError('')
          }}
        />
        <Text role="alert" style="text-12 text-danger min-height-20 mt-4 mb-12">
          {error}
        </Text>
        <Button size="xl" onPress={check}>
          提交
        </Button>
      </FieldsCard>
    </ModalElement>
  )
}
