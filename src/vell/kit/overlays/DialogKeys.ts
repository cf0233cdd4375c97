export type DialogKeys = {
  /** The dialog shows and may be used. */
  isOpen: boolean
  isTop: boolean
  keepsFocus?: boolean
  /** Left out, Escape does what the back key does. */
  onEscape?: () => void
  onEnter?: () => void
}
