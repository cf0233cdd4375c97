import { NotificationHelper } from '@/components/business/session/NotificationHelper'
import { ModalStack } from '../../cards/ModalStack'
import { CouponModal } from './CouponModal'
import { ShowOnceDialog } from './ShowOnceDialog'

/** What the platform has to say over the storefront's home. */
export const HomeDialogs = () => (
  <ModalStack
    dialogs={[
      (stack) => <ShowOnceDialog adid="A6A999" tab="home" {...stack} />,
      (stack) => <CouponModal {...stack} />,
      () => <NotificationHelper inHome mode="modal" />,
    ]}
  />
)
