export type DialogKeys = {
  isTop: boolean
  keepsFocus?: boolean
  onEscape: () => void
  onEnter?: () => void
}
