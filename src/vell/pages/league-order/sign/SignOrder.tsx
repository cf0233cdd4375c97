import { shareOrder } from '@/components/business/order/shareOrder'
import { SignChoice } from '@/components/business/order/SignChoice'
import { useAuth } from '@/components/business/session/useAuth'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Apis } from '@/services/apis'
import type { HeldId } from '@/services/apis/types'
import { ORDER_CONTRACTS_TYPE } from '@/services/constants'
import { Farm } from '@/services/farm'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { partiesOf, standardOptions } from './signOptions'
import type { SignAction } from './signOptions'

/** The order with what decides how it can be signed. */
async function loadSigning({ orderId, mayStage }: { orderId: HeldId; mayStage: boolean }) {
  const order = await Apis.leagueOrder.detail({ orderId })
  const { projectId, customerId, orderCustomerInfoVo, buttons } = order ?? {}
  const isAsked = orderCustomerInfoVo?.nature === 'ENTERPRISE' && projectId && customerId
  const authorization = isAsked
    ? await Apis.customer.getEnterpriseExpWarnInfo({ projectId, merchantCustomerIdentityId: customerId })
    : null
  const isStaged = mayStage && listOf(buttons).includes('BUTTON_ORDER_STAGE_SIGNING_APPLY')
  const stageSigning = isStaged ? await Apis.leagueOrder.getCheckStageSigningInfo({ orderId }) : null
  return { order, authorization, stageSigning }
}

/** Chooses how the customer signs a lease order. */
export default function SignOrder({ navigation, route }: ScreenProps<'/league-order/detail/sign'>) {
  const { id } = route.params ?? {}
  const { checkAuthority } = useAuth()
  const mayStage = Boolean(checkAuthority('ORDER_STAGE_SIGNING_APPLY'))
  const { data, phase, refresh, renew } = useRequest(loadSigning, {
    query: { orderId: id, mayStage },
    isLoading: true,
    reloadOn: ['refresh:customer-sign', 'refresh:order-list'],
  })
  const { data: reminder } = useRequest(Apis.leagueOrder.getQuotaReminderInfo)
  const order = data?.order

  const plant = (key: string, method: string) =>
    Farm.plant({ key: `vell_app_order_${key}`, method, params: { orderId: id } })

  const upload = (contractType: object) =>
    navigation.navigate('/league-order/detail/upload-sign-file', {
      id,
      contractId: order?.contractId,
      hasSign: order?.contractStatus === 'HAVE_SIGN',
      contractType,
    })

  const { submit: applyStaged } = useSubmit(() => Apis.leagueOrder.applyStageSigning({ orderId: id }), {
    renew,
    success: '发起代签成功',
    onDone: () => navigation.goBack(),
  })

  const actions: Record<SignAction, () => unknown> = {
    editCustomer: () => navigation.navigate('/customer/form', { id: order?.lesseeId }),
    share() {
      plant('online_sign_ck', 'click-static')
      shareOrder({ id, status: order?.status })
    },
    applyStaged: () => applyStaged(),
    uploadStandard() {
      plant('evt_offline_sign_ck', 'click-push')
      upload(ORDER_CONTRACTS_TYPE.STANDARD)
    },
    uploadOther() {
      plant('evt_offline_sign_other_ck', 'click-push')
      upload(ORDER_CONTRACTS_TYPE.THIRD)
    },
  }

  return (
    <SignChoice
      title="选择签约方式"
      parties={partiesOf(order)}
      options={
        data && order
          ? standardOptions({
              ...data,
              order,
              reminder,
              mayUploadPersonal: Boolean(checkAuthority('ORDER_UPLOAD_PERSONAL')),
            })
          : []
      }
      phase={phase}
      retry={refresh}
      onChoose={(action) => actions[action]()}
    />
  )
}
