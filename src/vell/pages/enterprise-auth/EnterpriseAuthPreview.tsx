import { downloadFile } from '@/components/business/viewers/files'
import { PdfPage } from '@/components/business/viewers/PdfPage'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import { Page } from '@/kit/Page'
import type { ScreenProps } from '@/services/routes'

/** The letter as the company gets it to sign. */
export default function EnterpriseAuthPreview({
  navigation,
  route,
}: ScreenProps<'/enterprise-auth/preview'>) {
  const { formValues, authFile } = route.params ?? {}
  const guarded = useSingleFlight()
  return (
    <Page>
      <Header />
      <PdfPage uri={authFile} />
      <Footer style="row">
        <Button
          size="xxl"
          type="secondary"
          onPress={() => navigation.replace('/enterprise-auth/form', { defaultValues: formValues })}
        >
          修改信息
        </Button>
        <Button
          size="xxl"
          disabled={!authFile}
          onPress={() => guarded(() => downloadFile({ url: authFile }))}
        >
          下载委托书
        </Button>
      </Footer>
    </Page>
  )
}
