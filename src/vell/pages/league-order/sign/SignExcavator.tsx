import { shareExcavatorOrder } from '@/components/business/order/shareOrder'
import { SignChoice } from '@/components/business/order/SignChoice'
import { useRequest } from '@/kit/hooks/useRequest'
import { Apis } from '@/services/apis'
import { Farm } from '@/services/farm'
import type { ScreenProps } from '@/services/routes'
import { excavatorOptions, partiesOf } from './signOptions'
import type { SignAction } from './signOptions'

/** Chooses how the customer of an excavator merchant signs his order. */
export default function SignExcavator({ navigation, route }: ScreenProps<'/league-order/detail/sign'>) {
  const { id } = route.params ?? {}
  const {
    data: order,
    phase,
    refresh,
  } = useRequest(Apis.excavator.order.detail, {
    query: { orderId: id },
    reloadOn: ['refresh:customer-sign', 'refresh:order-list'],
  })
  const { contractId, contractStatus, lesseeId, status } = order ?? {}

  const plant = (key: string, method: string) =>
    Farm.plant({ key: `vell_app_order_evt_${key}`, method, params: { orderId: id } })

  const upload = (contractType: number) =>
    navigation.navigate('/league-order/detail/upload-sign-file', {
      id,
      contractId,
      hasSign: contractStatus === 'HAVE_SIGN',
      contractType,
    })

  const actions: Partial<Record<SignAction, () => unknown>> = {
    editCustomer: () => navigation.navigate('/customer/form', { id: lesseeId }),
    share() {
      plant('online_sign_ck', 'click-static')
      shareExcavatorOrder({ contractId, status })
    },
    uploadStandard() {
      plant('offline_sign_ck', 'click-push')
      upload(1)
    },
    uploadOther() {
      plant('offline_sign_other_ck', 'click-push')
      upload(2)
    },
  }

  return (
    <SignChoice
      title="选择签约方式"
      parties={partiesOf(order)}
      options={order ? excavatorOptions(order) : []}
      phase={phase}
      retry={refresh}
      onChoose={(action) => actions[action]?.()}
    />
  )
}
