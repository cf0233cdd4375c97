import { footerCodes, leaseOrderButtons } from '@/components/business/order/orderButtons'
import type { LeaseOrderAction } from '@/components/business/order/orderButtons'
import { showOrderApproval } from '@/components/business/order/showOrderApproval'
import { stageOf } from '@/components/business/order/orderStage'
import { useCheckHandler } from '@/components/business/hooks/useCheckHandler'
import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { useServerButtons } from '@/components/business/hooks/useServerButtons'
import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Modal } from '@/kit/overlays/Modal'
import { Apis } from '@/services/apis'
import type { LeaseOrder } from '@/services/apis/types'
import { navigate, push } from '@/services/context'
import { Farm } from '@/services/farm'
import { accountPaymentPage } from './accountPayment'
import { signedFiles } from './signedFiles'
import { useCollecting } from './useCollecting'
import { usePrepayReminder } from './usePrepayReminder'

const { leagueOrder } = Apis

/** What the user may do with a store's lease order. `renew` loads it anew after what changes it on the spot. */
export function useLeaseOrderButtons(order: LeaseOrder, renew: () => unknown) {
  const { id, basic } = order
  const isStillFocused = useIsStillFocused()
  const { checkHandler } = useCheckHandler()
  const collect = useCollecting(order)
  const { blocksEntry } = usePrepayReminder(id, collect)
  const plant = (key: string, method: string) => Farm.plant({ key, method, params: { orderId: id } })

  const { submit: launchEntry } = useSubmit(
    async () => {
      const newest = await leagueOrder.detail({ orderId: id })
      await checkHandler(newest?.toastBizVO)
      if (await blocksEntry()) throw new Error()
      return { newest, prepayment: await leagueOrder.checkEnterPrepay({ orderId: id }) }
    },
    {
      onDone({ newest, prepayment }) {
        if (!isStillFocused()) return
        if (!prepayment?.verifyResult) {
          void navigate('/performance/enter/use-card', { order: newest ?? order })
          return
        }
        const total = String(prepayment.totalPrepayment || '0.00')
        const owed = String(prepayment.prepayment || '0.00')
        void Modal.confirm({
          title: '设备进场要求',
          text: `依据订单约定，需足额预付才可进场。订单预估金额为 ${total} 元，还需预付 ${owed} 元`,
          highlightedTexts: [total, owed],
          cancelText: '取消',
          confirmText: '创建收款码',
          onConfirm: () => void collect(prepayment.prepayment),
        })
      },
    },
  )

  const { submit: showApproval } = useSubmit(leagueOrder.approvalResult, {
    onDone(approval) {
      renew() // the manager may have decided since the order was loaded
      if (isStillFocused()) void showOrderApproval(approval)
    },
  })

  const guarded = useSingleFlight()
  const sign = () =>
    guarded(async () => {
      await checkHandler(order.toastBizVO)
      if (stageOf(order) !== 0) {
        plant('vell_app_order_offline_sign_ck', 'click-push')
        return navigate('/league-order/detail/sign', { id })
      }
      plant('vell_app_order_offline_stage_forbid', 'click-static')
      return Modal.alert({
        title: '无法上传签约件',
        text: '企业代签，个人还未完成签约，需取消代签后，才可上传企业的签约文件。',
        confirmText: '我知道了',
      })
    })

  const { submit: release } = useSubmit(leagueOrder.releaseAmount, {
    success: '释放预付资金成功',
    events: ['refresh:order-list'],
    renew,
  })
  const { submit: releaseFunds } = useSubmit(leagueOrder.enableReleaseAmount, {
    onDone(isAllowed) {
      if (!isStillFocused()) return
      void (isAllowed
        ? Modal.confirm({
            title: '释放预付资金',
            text: '本订单预付资金释放后，将自动结束。释放的资金，将可用于其他订单，确认执行？',
            cancelText: '取消',
            confirmText: '确认',
            onConfirm: () => void release({ id }),
          })
        : Modal.alert({
            title: '无法执行',
            text: '该订单已发起过进场，不能释放预付资金，建议继续履约。',
            confirmText: '我知道了',
          }))
    },
  })

  const { submit: endStage } = useSubmit(leagueOrder.cancelStageSigning, {
    success: '取消代签成功',
    renew,
  })

  const actions: Record<LeaseOrderAction, () => unknown> = {
    edit: () =>
      navigate('/league-order/create', {
        orderId: id,
        businessId: order.businessId,
        detailAuthorizers: basic?.authorizers,
        partyAContactsFromOrder: basic?.partyAContacts,
        partyAPhoneFromOrder: basic?.partyAPhone,
      }),
    cancel() {
      plant('vell_app_order_cancel_ck', 'click-push')
      return navigate('/league-order/detail/cancel', { id })
    },
    showCustomer: () =>
      order.merchantCustomerId && navigate('/customer/detail', { id: order.merchantCustomerId }),
    showApproval: () => showApproval({ orderId: id }),
    collect: () => collect(),
    showFiles() {
      plant('vell_app_order_attach_ck', 'click-push')
      return navigate('/attachment-viewer', { value: signedFiles(order) })
    },
    launchEntry,
    launchExit: () => navigate('/performance/exit/use-card', { id }),
    changeDevices: () => navigate('/performance/exit/use-card', { id, isChangeDevice: true }),
    releaseFunds: () => releaseFunds({ orderId: id }),
    cancelStage: () =>
      Modal.confirm({
        title: '取消代签',
        text: '取消代签，该企业需完成签约后，才能安排设备进场。',
        cancelText: '取消',
        confirmText: '确定取消',
        onConfirm: () => void endStage({ orderId: id }),
      }),
    sign,
    enterFunds: () => push('/single-webview', { uri: accountPaymentPage(order) }),
  }
  return useServerButtons(leaseOrderButtons, footerCodes(order), (action) => actions[action]())
}
