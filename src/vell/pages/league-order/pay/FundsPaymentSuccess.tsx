import { SuccessHead } from '@/components/business/screen/SuccessHead'
import { Button } from '@/kit/Button'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { Text } from '@/kit/Text'
import { money } from '@/services/money'
import type { ScreenProps } from '@/services/routes'

export default function FundsPaymentSuccess({
  navigation,
  route,
}: ScreenProps<'/league-order/detail/funds-payment-success'>) {
  const { orderId, payAmount } = route.params ?? {}
  return (
    <Page style="bg-white">
      <Header mode="safeArea" />
      <SuccessHead title="支付成功">
        <Text style="text-14 text-2">
          已支付 <Text style="text-20 text-600 text-din text-1">{money.print(payAmount)}</Text> 元
        </Text>
        <Button
          type="secondary"
          style="mt-24"
          onPress={() => navigation.navigate('/order/sign-order-detail', { id: orderId })}
        >
          查看订单详情
        </Button>
      </SuccessHead>
    </Page>
  )
}
