import { SuccessHead } from '@/components/business/screen/SuccessHead'
import { shareCustomerCard } from '@/components/business/hooks/customerCard'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { LabelValues } from '@/kit/LabelValues'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { ScreenProps } from '@/services/routes'

/** Says which order has come of an opportunity, and invites the customer to sign it. */
export default function OrderCreatSuccess({
  navigation,
  route,
}: ScreenProps<'/league-order/create/success'>) {
  const { orderId, orderCode, contractCode, lessorName, lesseeName } = route.params?.data ?? {}
  const invite = () => shareCustomerCard('您有一个订单待签约', `/pages/order/detail?oid=${orderId}&fr=share`)

  return (
    <Page style="bg-white">
      <Header mode="safeArea" />
      <ScrollArea style="flex-1" contentContainerStyle="ph-24 pb-40 gap-24">
        <SuccessHead title="创建成功" />
        <Tile style="gap-12">
          <Title>订单信息</Title>
          <LabelValues
            labelWidth={88}
            data={[
              { label: '合同编号', value: contractCode },
              { label: '订单编号', value: orderCode },
              { label: '出租方主体', value: lessorName },
              { label: '承租方主体', value: lesseeName },
            ]}
          />
        </Tile>
        <View style="gap-8">
          <View style="row items-center gap-12">
            <Separator style="flex-1" />
            <Text style="text-14 text-2">订单已推送给承租方</Text>
            <Separator style="flex-1" />
          </View>
          <Text style="text-12 text-2">(1)承租方，可登录微信小程序，进行线上签约</Text>
          <Text style="text-12 text-2">(2)出租方，可打印订单，与承租方纸质签约</Text>
        </View>
      </ScrollArea>
      <Footer>
        <Button size="xxl" onPress={invite}>
          微信邀请客户签约
        </Button>
        <Button
          size="xxl"
          type="tertiary"
          onPress={() => navigation.replace('/order/sign-order-detail', { id: orderId })}
        >
          查看订单
        </Button>
      </Footer>
    </Page>
  )
}
