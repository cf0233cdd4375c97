import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { IconCheckCircleFilled } from '@/kit/icons/IconCheckCircleFilled'
import { Page } from '@/kit/Page'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { ScreenProps } from '@/services/routes'

/** Says that an entry's machines are on their way to be prepared; messages of the server lead here. */
export default function DistributionLanding({ navigation }: ScreenProps<'/distribution/landing'>) {
  return (
    <Page style="bg-white">
      <Header />
      <View style="flex-1 items-center pt-64 gap-16">
        <IconCheckCircleFilled width={72} height={72} style={css('text-success')} />
        <Text style="text-18 text-500">已成功提交进场调度单</Text>
      </View>
      <Footer>
        <Button size="xxl" onPress={() => navigation.goBack()}>
          查看调度
        </Button>
      </Footer>
    </Page>
  )
}
