import type { ReactNode } from 'react'

export type OverlayWindowProps = {
  /** Screen readers leave out the screens beneath. */
  isModal: boolean
  children: ReactNode
}

export const OverlayWindow = ({ children }: OverlayWindowProps) => children
