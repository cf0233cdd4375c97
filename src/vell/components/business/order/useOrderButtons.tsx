import { useSubmit } from '@/kit/hooks/useSubmit'
import { Modal } from '@/kit/overlays/Modal'
import { Apis } from '@/services/apis'
import type { ExcavatorOrder } from '@/services/apis/types'
import { navigate, push } from '@/services/context'
import { eventEmitter } from '@/services/events'
import { Farm } from '@/services/farm'
import { listOf } from '@/services/listOf'
import { Toast } from '@/services/overlays'
import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { useServerButtons } from '../hooks/useServerButtons'
import { namedFiles, orderButtons } from './orderButtons'
import type { OrderAction } from './orderButtons'
import { showOrderApproval } from './showOrderApproval'
import { shareExcavatorOrder } from './shareOrder'

type Options = {
  /** May still be loading. */
  data?: ExcavatorOrder | null
  /** Handed on to the screens that launch an entry or exit. */
  sourceRoute?: string
}

const { contract } = Apis.excavator

/** What the user may do with an excavator merchant's lease order, and the handler of the share icon. */
export function useOrderButtons({ data, sourceRoute }: Options) {
  const { id, contractId, status } = data ?? {}
  // Who has left while the server was busy wants no next step any more.
  const isStillFocused = useIsStillFocused()
  const plant = (key: string, method: string) => Farm.plant({ key, method, params: { orderId: id } })

  const editContract = () => push('/business/check/form', { id: contractId })

  const { submit: checkAndSign } = useSubmit(contract.preSignCheck, {
    onDone(reply) {
      if (!isStillFocused()) return
      if (reply?.pass === true) return void navigate('/league-order/detail/sign', { id })
      void Modal.confirm({
        title: reply?.toastTitle || '无法发起签约',
        text: reply?.toastContent || '订单合同信息需填写完整，才能发起签约。',
        confirmText: '编辑合同',
        cancelText: '取消',
        onConfirm: editContract,
      })
    },
  })

  const { submit: showFiles } = useSubmit(contract.detail, {
    onDone(reply) {
      if (!isStillFocused()) return
      const files = namedFiles(reply?.attachments)
      if (!files.length) return Toast.show('暂无签约文件，请稍后再试')
      plant('vell_app_order_evt_attach_ck', 'click-push')
      const source = () => contract.detail({ contractId })
      void navigate('/attachment-viewer', { value: files.map((file) => ({ ...file, source })) })
    },
  })

  const { submit: showApproval } = useSubmit(contract.approvalProcess, {
    onDone(reply) {
      // It may have been decided since the order was loaded.
      eventEmitter.emit('refresh:order-detail')
      eventEmitter.emit('refresh:order-list')
      if (!isStillFocused()) return
      showOrderApproval(reply)
    },
  })

  const askForAuthorizers = () => {
    plant('vell_app_order_evt_offline_auth_forbid', 'click-static')
    void Modal.confirm({
      title: '请添加现场授权人信息',
      confirmText: '去添加',
      onConfirm: () =>
        navigate('/league-order/create/authorizer-list', { id, customerId: data?.lesseeId, fromList: [] }),
    })
  }

  const actions: Record<OrderAction, () => unknown> = {
    cancel() {
      plant('vell_app_order_evt_cancel_ck', 'click-push')
      return navigate('/defeat', {
        title: '请选择取消原因',
        request: Apis.business.defeatReasonTree,
        send: ({ id: defeatSubId, pid: defeatId, inputValue: cancelReason = '' }) =>
          contract.cancel({ id: contractId, defeatId, defeatSubId, cancelReason }),
        events: ['refresh:order-detail', 'refresh:order-list', 'refresh:list'],
      })
    },
    launchSigning: () =>
      listOf(data?.basic?.authorizers).length ? checkAndSign({ contractId }) : askForAuthorizers(),
    showFiles: () => showFiles({ contractId }),
    launchEntry: () => navigate('/performance/enter/use-card', { id, sourceRoute }),
    launchExit: () => navigate('/performance/exit/use-card', { id, sourceRoute }),
    editContract,
    showApproval: () => showApproval({ contractId }),
  }

  // The footer shows the last buttons first: the server's first one comes to stand at the right.
  const codes = [...listOf(data?.buttons)].reverse()
  return {
    buttons: useServerButtons(orderButtons, codes, (action) => actions[action]()),
    wechatShareHandler: () => shareExcavatorOrder({ contractId, status }),
  }
}
