import { waitingPage } from '@/components/business/screen/waitingPage'
import { Header } from '@/kit/Header'
import { useEvent } from '@/kit/hooks/useEvent'
import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Apis } from '@/services/apis'
import { omega } from '@/services/omega'
import type { ScreenProps } from '@/services/routes'
import { CustomerActions } from './parts/CustomerActions'
import { CustomerEntries } from './parts/CustomerEntries'
import { CustomerSummary } from './parts/CustomerSummary'

type Props = ScreenProps<'/customer/detail'>

/** One customer, and the ways to all that is known of him. */
export default function CustomerDetail({ navigation, route, kind = 'standard' }: Props) {
  const { id, readOnly } = route.params ?? {}
  const { data, phase, refresh, renew } = useRequest(Apis.customer.get, {
    query: { id },
    reloadOn: ['refresh:customer-detail'],
  })
  useEvent('refresh:after-handover-customer', () => {
    if (kind === 'standard') void renew()
  })
  useFocus(() => omega.onEvent('rizad_crm_customer_detail_sw'))

  if (!data) return waitingPage({ phase, retry: refresh })
  const customer = { ...data, id: data.id ?? id }
  return (
    <Page>
      <Header />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <CustomerSummary customer={customer} kind={kind} />
        <CustomerEntries customer={customer} kind={kind} navigation={navigation} readOnly={readOnly} />
        <Text style="text-12 text-3 text-center mt-16">{`更新时间：${data.updateTime ?? ''}`}</Text>
      </ScrollArea>
      {readOnly ? null : <CustomerActions customer={customer} kind={kind} navigation={navigation} />}
    </Page>
  )
}
