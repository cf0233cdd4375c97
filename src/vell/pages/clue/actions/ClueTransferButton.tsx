import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { openAlert } from '@/kit/overlays/dialogs'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import { RecordButton } from '@/kit/RecordButton'
import { Apis } from '@/services/apis'
import type { HeldId, TransferStore } from '@/services/apis/types'
import { delay } from '@/services/sleep'
import { ClueAcceptedStoreSelector } from './ClueAcceptedStoreSelector'
import { useReceivers } from './useReceivers'

const none = {
  title: '暂无可接收的门店',
  text: '所有门店均离该线索工程地址过远，无法转派。',
}

const tellSubmitted = (store: string) =>
  void openAlert({
    title: '转派需求已提交',
    text: `店长审批通过后，该线索即转派给${store}。您可以在“我的/我的审批”中查看审批进度。`,
    confirmText: '我知道了',
  })

/** Offers a lead to another store. */
export function ClueTransferButton({ id }: { id: HeldId }) {
  const { sheet, options, open, close } = useReceivers(Apis.clue.getTransferStoreList, { id }, none)
  const isStillFocused = useIsStillFocused()
  const { submit } = useSubmit(
    async ({ storeId, merchantId, storeName }: TransferStore) => {
      await Apis.clue.transfer({ id, receiveStoreId: storeId, receiveMerchantId: merchantId })
      close()
      return storeName ?? ''
    },
    {
      events: ['refresh:list', 'refresh:detail'],
      onDone: (store) => delay(500, () => isStillFocused() && tellSubmitted(store)),
    },
  )

  return (
    <>
      <RecordButton size="md" type="tertiary" onPress={open}>
        转派
      </RecordButton>
      <ModalBottom ref={sheet} title="请选择线索接收门店">
        <ClueAcceptedStoreSelector options={options} onCancel={close} onConfirm={(store) => submit(store)} />
      </ModalBottom>
    </>
  )
}
