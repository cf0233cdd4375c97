import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { Farm } from '@/services/farm'
import type { ScreenProps } from '@/services/routes'
import { LeadHall } from './LeadHall'
import { TakeOrderEntry } from './TakeOrderEntry'

/** The lead hall as a screen of its own. */
export default function LeadList({ navigation, route }: ScreenProps<'/merchant/lead/list'>) {
  const { couponId } = route.params ?? {}
  const goBack = () => {
    Farm.plant({ key: 'vell_app_lead_list_back_ck', method: 'click' })
    navigation.goBack()
  }
  return (
    <Page>
      <Header
        title={couponId ? '特惠线索' : '线索大厅'}
        onBack={goBack}
        Right={couponId ? undefined : <TakeOrderEntry />}
      />
      <LeadHall key={couponId} couponId={couponId} />
    </Page>
  )
}
