import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { eventEmitter } from '@/services/events'
import { Toast } from '@/services/overlays'
import type { ScreenProps } from '@/services/routes'
import { MerchantSignCheck } from './MerchantSignCheck'
import { MerchantSignDetail } from './MerchantSignDetail'
import { MerchantSignForm } from './MerchantSignForm'
import { SignStages } from './SignStages'
import { useSigning } from './useSigning'

/** The merchant signs his entry contract with the platform for one of his companies. */
export default function EnterpriseSign({ navigation, route }: ScreenProps<'/merchant/sign'>) {
  const enterprise = route.params?.data ?? {}
  const { state, hasFailed, retry, look } = useSigning(enterprise, () => {
    Toast.show('签约成功')
    eventEmitter.emit('refresh:enterprise-subject-detail')
    navigation.replace('/merchant/success')
  })

  const signing = state && { enterprise, contract: state.contract }
  return (
    <Page>
      <Header />
      {signing ? (
        <>
          <SignStages current={state.step === 'detail' ? 1 : 0} />
          {state.step === 'form' ? <MerchantSignForm data={signing} /> : null}
          {state.step === 'check' ? <MerchantSignCheck data={signing} onRefused={look} /> : null}
          {state.step === 'detail' ? <MerchantSignDetail detail={signing} /> : null}
        </>
      ) : (
        <EmptyStatus shape="cards" phase={hasFailed ? 'failed' : 'loading'} retry={retry} />
      )}
    </Page>
  )
}
