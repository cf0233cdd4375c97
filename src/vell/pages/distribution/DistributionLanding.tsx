import { SuccessHead } from '@/components/business/screen/SuccessHead'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import type { ScreenProps } from '@/services/routes'

/** Says that an entry's machines are on their way to be prepared; messages of the server lead here. */
export default function DistributionLanding({ navigation }: ScreenProps<'/distribution/landing'>) {
  return (
    <Page style="bg-white">
      <Header title={null} />
      <SuccessHead title="已成功提交进场调度单" />
      <Footer>
        <Button size="xxl" onPress={() => navigation.goBack()}>
          查看调度
        </Button>
      </Footer>
    </Page>
  )
}
