export { IconTimeCircleFilled as IconClockCircleFilled } from './IconTimeCircleFilled'
