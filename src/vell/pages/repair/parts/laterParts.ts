export { ModalContentProgress } from '@/components/business/repair/ModalContentProgress'
export { CardFaultDetail } from './CardFaultDetail'
export { ModalContentContact } from './ModalContentContact'
export { ModalContentDispatch } from './ModalContentDispatch'
