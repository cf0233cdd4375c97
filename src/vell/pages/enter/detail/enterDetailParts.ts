// What the detail of an entry is made of, by name: a table of contents. Screens import each from its own file.
export { DetailBaseInfo } from '@/components/business/notice/DetailBaseInfo'
export { DetailCarItem } from '@/components/business/notice/DetailCarItem'
export { DetailConfirmInfo } from '@/components/business/notice/DetailConfirmInfo'
export { ModalContentTimeRules } from '@/components/business/notice/ModalContentTimeRules'
export { DetailDeviceList } from './DetailDeviceList'
export { DetailMainInfo } from './DetailMainInfo'
export { DetailTrainInfo } from './DetailTrainInfo'
