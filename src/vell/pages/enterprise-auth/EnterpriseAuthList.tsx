import { Empty } from '@/kit/Empty'
import { Header } from '@/kit/Header'
import { List } from '@/kit/List'
import { Page } from '@/kit/Page'
import type { ScreenProps } from '@/services/routes'
import { EnterpriseAuthCard } from './EnterpriseAuthCard'

/** The companies for which a customer signs. */
export default function EnterpriseAuthList({ route }: ScreenProps<'/enterprise-auth/list'>) {
  const { customer, list } = route.params ?? {}
  return (
    <Page>
      <Header />
      <List
        data={list}
        ListEmptyComponent={Empty}
        renderItem={({ item }) => <EnterpriseAuthCard customer={customer ?? {}} enterprise={item} />}
      />
    </Page>
  )
}
