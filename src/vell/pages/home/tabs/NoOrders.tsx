import { Empty } from '@/kit/Empty'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'

/** The order tab of somebody who works neither for a store nor for a carrier. */
export default function NoOrders() {
  return (
    <Page>
      <Header title="订单" Left={null} />
      <Empty />
    </Page>
  )
}
