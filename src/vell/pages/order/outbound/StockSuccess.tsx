import { SuccessHead } from '@/components/business/screen/SuccessHead'
import { Button } from '@/kit/Button'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import type { ScreenProps } from '@/services/routes'

/** The machines of an entry are out of the warehouse. */
export default function ExitStockSuccess({ navigation, route }: ScreenProps<'/order/stock-success'>) {
  const params = { ...route.params, noticeId: route.params?.noticeId }
  return (
    <Page style="bg-white">
      <Header title={null} />
      <SuccessHead title="设备出库成功">
        <Button
          size="xl"
          type="secondary"
          style="mt-16"
          onPress={() => navigation.replace('/order/stock-list', params)}
        >
          查看出库设备
        </Button>
      </SuccessHead>
    </Page>
  )
}
