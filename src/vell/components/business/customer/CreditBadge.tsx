import { useRef } from 'react'
import { Badge } from '@/kit/Badge'
import { Button } from '@/kit/Button'
import { IconHelpCircle } from '@/kit/icons/IconHelpCircle'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { ModalContentCreditRating } from './ModalContentCreditRating'

const RISKY = 'R'

/** A customer's credit grade; a press tells what it means. */
export function CreditBadge({ grade }: { grade: string }) {
  const terms = useRef<ModalHandle>(null)
  return (
    <>
      <Button
        type="flat"
        aria-label={`${grade}级，查看风险等级提示`}
        // Not higher: a press above or below opens the customer.
        hitSlop={{ left: 10, right: 10 }}
        onPress={() => terms.current?.show()}
      >
        <Badge size="sm" color={grade === RISKY ? 'orange' : 'purple'} Icon={IconHelpCircle}>
          {`${grade}级`}
        </Badge>
      </Button>
      <ModalBottom ref={terms} title="风险等级提示内容" gestureDisabled>
        <ModalContentCreditRating creditRating={grade} onConfirm={() => terms.current?.hide()} />
      </ModalBottom>
    </>
  )
}
