import { SuccessHead } from '@/components/business/screen/SuccessHead'
import { Button } from '@/kit/Button'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { Text } from '@/kit/Text'
import type { ScreenProps } from '@/services/routes'

export default function MerchantSignSuccess({ navigation }: ScreenProps) {
  return (
    <Page backgroundColor="white">
      <Header />
      <SuccessHead title="签约成功">
        <Text style="text-16 text-2 text-center">您已完成入驻签约，开启Quarlo之旅～</Text>
        <Button size="xl" type="secondary" style="mt-24 min-width-160" onPress={() => navigation.goBack()}>
          返回
        </Button>
      </SuccessHead>
    </Page>
  )
}
