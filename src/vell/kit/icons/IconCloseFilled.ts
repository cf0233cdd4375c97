export { IconCloseCircleFilled as IconCloseFilled } from './IconCloseCircleFilled'
