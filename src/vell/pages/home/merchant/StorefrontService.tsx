import { useEffect } from 'react'
import { Header } from '@/kit/Header'
import { useEvent } from '@/kit/hooks/useEvent'
import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { Apis } from '@/services/apis'
import { ModalStack } from '../cards/ModalStack'
import { plant } from '../cards/plant'
import { CardPage } from './CardPage'
import { ShowOnceDialog } from './dialogs/ShowOnceDialog'
import { refreshFigures, SCENES } from './useStorefrontCards'

/** What else the platform does for merchants. */
export default function StorefrontService() {
  const { data, phase, refresh } = useRequest(Apis.merchant.homeCardsV2, { query: { type: SCENES.service } })
  useEffect(() => void refreshFigures(), [])
  useFocus(() => plant('service_tab_sw', 'view'))
  useEvent('H5_REFRESH_SERVICE', () => void refreshFigures())
  return (
    <Page>
      <Header Left={null} />
      <CardPage
        cards={data}
        phase={phase}
        tab="service"
        load={() => {
          void refreshFigures()
          return refresh()
        }}
      />
      <ModalStack
        dialogs={[
          (stack) => <ShowOnceDialog adid="1008" tab="service" {...stack} />,
          (stack) => <ShowOnceDialog adid="A6C999" tab="service" {...stack} />,
        ]}
      />
    </Page>
  )
}
