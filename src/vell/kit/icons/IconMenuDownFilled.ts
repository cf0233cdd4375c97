export { IconCaretDown as IconMenuDownFilled } from './IconCaretDown'
