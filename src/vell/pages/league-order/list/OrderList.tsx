import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import type { ScreenProps } from '@/services/routes'
import { SignOrderList } from './SignOrderList'

/** The lease orders as a screen of their own, mostly those of one customer. */
export default function OrderList({ route }: ScreenProps<'/order/list'>) {
  const { customerId, readOnly } = route.params ?? {}
  return (
    <Page>
      <Header title="订单" />
      <SignOrderList key={customerId} customerId={customerId} readOnly={readOnly} />
    </Page>
  )
}
