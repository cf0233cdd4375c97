import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Header } from '@/kit/Header'
import { IconCheckCircleFilled } from '@/kit/icons/IconCheckCircleFilled'
import { Page } from '@/kit/Page'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { ScreenProps } from '@/services/routes'

export default function MerchantSignSuccess({ navigation }: ScreenProps) {
  return (
    <Page backgroundColor="white">
      <Header title="签约成功" />
      <View style="items-center pt-64 ph-24 gap-12">
        <IconCheckCircleFilled width={68} height={68} style={css('text-success')} />
        <Text style="text-20 text-500">签约成功</Text>
        <Text style="text-16 text-2 text-center">您已完成入驻签约，开启Quarlo之旅～</Text>
        <Button size="xl" type="secondary" style="mt-24 min-width-160" onPress={() => navigation.goBack()}>
          返回
        </Button>
      </View>
    </Page>
  )
}
