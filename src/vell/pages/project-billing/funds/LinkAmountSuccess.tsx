import { SuccessHead } from '@/components/business/screen/SuccessHead'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { Text } from '@/kit/Text'
import type { ScreenProps } from '@/services/routes'

export default function LinkAmountSuccess({
  navigation,
  route,
}: ScreenProps<'/project-billing/link-amount-success'>) {
  const { projectName, hasMore } = route.params ?? {}
  const openFunds = () => navigation.navigate('/project-billing/unlinked-amount-list')
  return (
    <Page style="bg-white">
      <Header onBack={() => (hasMore ? openFunds() : navigation.navigate('/init-screen', {}))} />
      <SuccessHead title="资金关联成功">
        <Text style="text-14 text-2 text-center">{`已成功关联「${projectName ?? ''}」`}</Text>
      </SuccessHead>
      <Footer>
        <Button
          size="xxl"
          onPress={() => navigation.navigate('/project-billing/link-amount-detail', { ...route.params })}
        >
          查看资金关联详情
        </Button>
        {hasMore ? (
          <Button size="xxl" type="tertiary" onPress={openFunds}>
            继续关联资金
          </Button>
        ) : null}
      </Footer>
    </Page>
  )
}
