import type { ReactNode } from 'react'
import { Button } from '@/kit/Button'
import { DialogCard } from '@/kit/overlays/DialogCard'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import { ModalElement } from '@/kit/overlays/ModalElement'
import { View } from '@/kit/View'
import { PaymentPage } from './PaymentPage'
import type { PaymentParams } from './PaymentPage'
import { usePayment } from './usePayment'
import type { Purchase } from './usePayment'

type Props = Purchase & {
  isOpen: boolean
  title?: string
  /** Who sells, for the tracking. */
  scene: string
  params: PaymentParams
  /** Shown in place of the payment, such as a choice of coupons. */
  children?: ReactNode
  /** Leads from `children` back to the payment. */
  onBack?: () => void
  onHide: () => void
}

/** The sheet in which a merchant pays. It reports how the payment ended and leaves the closing to its owner. */
export function Cashier({
  isOpen,
  title = '收银台',
  scene,
  params,
  children,
  onBack,
  onHide,
  ...purchase
}: Props) {
  const { start, isBusy, isHeld, ask, isAsking, answer } = usePayment(purchase)
  return (
    <>
      <ModalBottom
        visible={isOpen}
        life="screen"
        title={children ? undefined : title}
        label={title}
        // WeChat may never answer: then Back asks the user whether he has paid.
        onEscape={isHeld ? ask : children ? onBack : undefined}
        gestureDisabled
        // The loading overlay comes a moment after the question has gone.
        persistent={isHeld || isAsking}
        childrenStyle="min-height-auto max-height-90%"
        onHide={onHide}
      >
        {children || <PaymentPage scene={scene} {...params} isBusy={isBusy} onPay={start} />}
      </ModalBottom>
      <ModalElement visible={isAsking} life="screen" persistent label="请确认支付是否已完成">
        <DialogCard title="请确认支付是否已完成">
          <View style="gap-12">
            <Button size="xl" onPress={() => answer(true)}>
              支付已完成
            </Button>
            <Button size="xl" type="tertiary" onPress={() => answer(false)}>
              遇到问题，重新支付
            </Button>
          </View>
        </DialogCard>
      </ModalElement>
    </>
  )
}
