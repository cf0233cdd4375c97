import { useImperativeHandle, useRef, useState } from 'react'
import type { Ref } from 'react'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { IconCheckCircleFilled } from '@/kit/icons/IconCheckCircleFilled'
import { IconClose } from '@/kit/icons/IconClose'
import { DialogCard } from '@/kit/overlays/DialogCard'
import { ModalElement } from '@/kit/overlays/ModalElement'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { Id } from '@/services/apis/types'
import { ENTER_EXIT_NOTICE, labelOf } from '@/services/constants'
import { isSameId } from '@/services/isSameId'
import { showFailure } from '@/services/overlays'
import { shareCustomerCard } from '../hooks/customerCard'

export type EnterExitConfirmOptions = {
  noticeId?: Id | null
  noticeType?: string | null
  /** The work order of the driver who brings the machines. It records the sending, unless `count` is false. */
  transportWorkOrderId?: Id | null
  count?: boolean
  /** Who confirms on the site. */
  authorizer?: string | null
  scene?: 'ENTER_EXIT_CONFIRM' | 'INSPECTION_COMPLETED'
  sendText?: string
  shareText?: string
  /** After a try to send, also after one that failed. */
  onSend?: () => void
  onShare?: () => void
}

export type EnterExitConfirmHandle = {
  /** Options hold for later calls too, until they are given anew. Those of a notice end with the next notice. */
  show: (options?: EnterExitConfirmOptions) => void
  hide: () => void
}

const { conformDeviceEnter, conformDeviceExit, driverSendConfirm } = Apis.enter.notice

/** Who confirms and who drives belong to their notice: they must not reach the next one of a list. */
function withoutNotice({ authorizer, transportWorkOrderId, ...others }: EnterExitConfirmOptions) {
  return others
}

/** Hands the confirmation of an entry or exit to the customer: by SMS, or as a card for WeChat. */
export function EnterExitConfirm({ ref }: { ref?: Ref<EnterExitConfirmHandle> }) {
  const modal = useRef<ModalHandle>(null)
  const [options, setOptions] = useState<EnterExitConfirmOptions>({})
  const { noticeId, noticeType, transportWorkOrderId, authorizer, scene, count = true } = options
  const { sendText = '发送系统短信', shareText = '分享确认链接', onSend, onShare } = options

  const isExit = noticeType === 'EXIT_NOTICE'
  const word = labelOf(ENTER_EXIT_NOTICE, noticeType) || ''
  const isInspected = scene === 'INSPECTION_COMPLETED'
  const title = isInspected ? '验机已完成' : `发起${word}确认`
  const text = isInspected
    ? `验机已完成，请分享确认链接或发送系统短信至现场授权人${authorizer ?? ''}进行确认`
    : `发送确认链接给现场授权人${authorizer ?? ''}，等待客户确认`

  const heading = isInspected ? (
    <View style="row items-center justify-center gap-6">
      <IconCheckCircleFilled width={22} height={22} style={css('text-success')} />
      <Text style="text-18 text-500">{title}</Text>
    </View>
  ) : (
    title
  )

  const hide = () => modal.current?.hide()
  useImperativeHandle(ref, () => ({
    hide,
    show(given) {
      setOptions((held) => {
        const isSame = given?.noticeId === undefined || isSameId(given.noticeId, held.noticeId)
        return { ...(isSame ? held : withoutNotice(held)), ...given }
      })
      modal.current?.show()
    },
  }))

  /** `then` loads the driver's order anew, so the sending has to be recorded there before. */
  const tellDriverOrder = async (then?: () => void) => {
    if (count && transportWorkOrderId) {
      await driverSendConfirm({ transportWorkOrderId }).catch(() => undefined) // the customer has the link all the same
    }
    then?.()
  }

  const { submit, isSending } = useSubmit(isExit ? conformDeviceExit : conformDeviceEnter, {
    success: '发送成功',
    onDone() {
      hide()
      void tellDriverOrder(onSend)
    },
    onFail(error) {
      showFailure(error)
      onSend?.()
    },
  })
  const send = () => submit({ noticeId, ...(transportWorkOrderId && { transportWorkOrderId }) })

  const share = () => {
    const action = isExit ? 'exit' : 'enter'
    shareCustomerCard(
      `您有一个${word}单待确认`,
      `/pages/jump/jump?action=${action}-detail&${action}Id=${noticeId}`,
    )
    hide()
    void tellDriverOrder(onShare)
  }

  return (
    <ModalElement ref={modal} persistent label={title} onEscape={hide}>
      <DialogCard title={heading} text={text}>
        <View style="row">
          <Button size="xl" type="tertiary" style="flex-1 ph-4" onPress={share}>
            {shareText}
          </Button>
          <Button size="xl" style="flex-1 ph-4 ml-12" loading={isSending} onPress={send}>
            {sendText}
          </Button>
        </View>
        {isInspected ? null : (
          <Button type="flat" aria-label="关闭" style="absolute top-0 right-0 pa-12" onPress={hide}>
            <IconClose width={20} height={20} style={css('text-3')} />
          </Button>
        )}
      </DialogCard>
    </ModalElement>
  )
}
