export { IconCaretUp as IconMenuUpFilled } from './IconCaretUp'
