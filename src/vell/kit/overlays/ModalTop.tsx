import { css } from '@/kit/css'
import { ModalElement } from './ModalElement'
import type { ModalProps } from './ModalElement'
import { SlideIn } from './SlideIn'

/** A panel that hangs from the top of the screen, or from its anchor. */
export function ModalTop({ children, style, ...props }: ModalProps) {
  return (
    <ModalElement slides {...props} style={css('justify-start', style)}>
      <SlideIn from="top">{children}</SlideIn>
    </ModalElement>
  )
}
