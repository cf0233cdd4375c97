import { SuccessHead } from '@/components/business/screen/SuccessHead'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import type { ScreenProps } from '@/services/routes'

/** The visit is kept; the lead that it found may be written down at once. */
export default function LeadSubmitSuccess({ navigation, route }: ScreenProps<'/lead/success'>) {
  const { customerId, projectId } = route.params ?? {}
  return (
    <Page backgroundColor="white">
      <Header mode="transparent" />
      <ScrollArea style="flex-1" contentContainerStyle="pt-44">
        <SuccessHead color="primary" title="提交成功">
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
        </SuccessHead>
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
