export { IconTimeCircle as IconClockCircle } from './IconTimeCircle'
