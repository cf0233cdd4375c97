import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Header } from '@/kit/Header'
import { IconCheckCircleFilled } from '@/kit/icons/IconCheckCircleFilled'
import { Page } from '@/kit/Page'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { ScreenProps } from '@/services/routes'

/** The machines of an entry are out of the warehouse. */
export default function ExitStockSuccess({ navigation, route }: ScreenProps<'/order/stock-success'>) {
  const params = { ...route.params, noticeId: route.params?.noticeId }
  return (
    <Page style="bg-white">
      <Header />
      <View style="items-center gap-16 ph-24 pt-75">
        <IconCheckCircleFilled width={72} height={72} style={css('text-success')} />
        <Text role="heading" style="text-20 text-500">
          设备出库成功
        </Text>
        <Button
          size="xl"
          type="secondary"
          style="mt-16"
          onPress={() => navigation.replace('/order/stock-list', params)}
        >
          查看出库设备
        </Button>
      </View>
    </Page>
  )
}
