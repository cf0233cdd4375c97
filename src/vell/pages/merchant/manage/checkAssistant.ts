import { Modal } from '@/kit/overlays/Modal'
import { Apis } from '@/services/apis'
import { push } from '@/services/context'
import { listOf } from '@/services/listOf'
import { sleep } from '@/services/sleep'
import { store } from '@/services/store'
import { merchantStore } from '@/services/stores/merchantStore'

const SWITCHED_ON = 2

/** The assistant that takes orders serves some of the shop's categories: warns when the last of them is gone. */
export async function checkAssistant() {
  if ((await merchantStore.loadTakeOrder())?.takeOrderStatus !== SWITCHED_ON) return
  const setting = await Apis.merchant.takeOrder.setting({ storeId: store.state.userExtra?.storeId })
  if (listOf(setting?.categoryInfo).length) return
  await sleep(300)
  await Modal.confirm({
    title: '修改经营品类后，接单助手开通的品类已全部移除，请前往重新设置，避免影响接单。',
    confirmText: '去设置',
    cancelText: '稍后再去',
    onConfirm: () => void push('/single-webview', { uri: '/v2/pages/merchant/acceptor-setting' }),
  })
}
