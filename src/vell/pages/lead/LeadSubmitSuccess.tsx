import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { IconCheckCircleFilled } from '@/kit/icons/IconCheckCircleFilled'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { ScreenProps } from '@/services/routes'

/** The visit is kept; the lead that it found may be written down at once. */
export default function LeadSubmitSuccess({ navigation, route }: ScreenProps<'/lead/success'>) {
  const { customerId, projectId } = route.params ?? {}
  return (
    <Page backgroundColor="white">
      <Header mode="transparent" />
      <ScrollArea style="flex-1">
        <View style="items-center gap-12 ph-32 pt-120">
          <IconCheckCircleFilled width={72} height={72} style={css('text-primary')} />
          <Text role="heading" style="text-20 text-600">
            提交成功
          </Text>
          <Text style="text-14 text-2 text-center">
            您已提交成功跑动目的，可去跑动列表进行查看。 如需添加挖掘线索可点击下列按钮
          </Text>
          <Button
            size="xl"
            style="mt-12 ph-32"
            onPress={() => navigation.replace('/clue/form', { defaultValue: { customerId, projectId } })}
          >
            填写挖掘线索
          </Button>
        </View>
      </ScrollArea>
      <Footer>
        <Button
          size="xxl"
          type="secondary"
          onPress={() => navigation.replace('/lead/list', { role: 'bd', initialRouteName: 'VISIT' })}
        >
          完成
        </Button>
      </Footer>
    </Page>
  )
}
