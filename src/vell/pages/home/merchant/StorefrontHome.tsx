import { NotificationHelper } from '@/components/business/session/NotificationHelper'
import { Page } from '@/kit/Page'
import { ModalStack } from '../cards/ModalStack'
import type { TabScreenProps } from '../tabs/BottomTabs'
import { CardPage } from './CardPage'
import { CouponModal } from './dialogs/CouponModal'
import { ShowOnceDialog } from './dialogs/ShowOnceDialog'
import { useStorefrontCards } from './useStorefrontCards'

/** What the platform has for the merchant today. */
export default function StorefrontHome({ homeHeader }: TabScreenProps) {
  const { cards, phase, load } = useStorefrontCards()
  return (
    <Page>
      {homeHeader}
      <CardPage cards={cards} phase={phase} tab="home" load={load} />
      <ModalStack
        dialogs={[
          (stack) => <ShowOnceDialog adid="A6A999" tab="home" {...stack} />,
          (stack) => <CouponModal {...stack} />,
          () => <NotificationHelper inHome mode="modal" />,
        ]}
      />
    </Page>
  )
}
