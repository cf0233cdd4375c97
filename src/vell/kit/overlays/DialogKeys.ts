export type DialogKeys = {
  /** The dialog shows and may be used. */
  isOpen: boolean
  isTop: boolean
  keepsFocus?: boolean
  onEscape: () => void
  onEnter?: () => void
}
