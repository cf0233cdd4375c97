import { Fragment } from 'react'
import type { ReactNode } from 'react'
import { css } from '@/kit/css'
import type { ViewRef } from '@/kit/overlays/anchor'
import { ModalElement } from '@/kit/overlays/ModalElement'
import { SlideIn } from '@/kit/overlays/SlideIn'

type Props = {
  isOpen: boolean
  /** The bar under which it opens. */
  anchorRef: ViewRef
  /** The key of the open panel: the next one begins anew in its place. */
  panel?: string
  /** Called however the panel was closed. */
  onHide: () => void
  children: ReactNode
}

/** Where a filter's choices drop down, under the bar; they begin anew each time. */
export const FilterDrop = ({ isOpen, anchorRef, panel, onHide, children }: Props) => (
  <ModalElement slides visible={isOpen} anchorRef={anchorRef} style="justify-start" onHide={onHide}>
    <SlideIn from="top" style={styles.panel}>
      <Fragment key={panel}>{children}</Fragment>
    </SlideIn>
  </ModalElement>
)

const styles = css.create({
  panel: css('bg-white border-top-0.5 border-line-1 rounded-bottom-left-12 rounded-bottom-right-12 hidden', {
    flexShrink: 1,
  }),
})
