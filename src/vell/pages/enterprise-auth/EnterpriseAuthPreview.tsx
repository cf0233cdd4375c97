import { FilePage } from '@/components/business/viewers/FilePage'
import { downloadFile } from '@/components/business/viewers/files'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import { Page } from '@/kit/Page'
import { Apis } from '@/services/apis'
import type { ScreenProps } from '@/services/routes'
import { sentOf } from './letter'

/** The letter as the company gets it to sign. */
export default function EnterpriseAuthPreview({
  navigation,
  route,
}: ScreenProps<'/enterprise-auth/preview'>) {
  const { formValues, authFile } = route.params ?? {}
  const guarded = useSingleFlight()
  const write = async () =>
    formValues && { url: await Apis.customer.downloadAuthorizationLetter(sentOf(formValues)) }
  const letter = { url: authFile, extension: '.pdf', source: write }
  return (
    <Page>
      <Header />
      <FilePage file={letter} index={0} />
      <Footer style="row">
        <Button
          size="xxl"
          type="secondary"
          onPress={() => navigation.replace('/enterprise-auth/form', { defaultValues: formValues })}
        >
          修改信息
        </Button>
        <Button size="xxl" disabled={!authFile} onPress={() => guarded(() => downloadFile(letter))}>
          下载委托书
        </Button>
      </Footer>
    </Page>
  )
}
