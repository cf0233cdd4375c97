import { useSubmit } from '@/kit/hooks/useSubmit'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import { RecordButton } from '@/kit/RecordButton'
import { Text } from '@/kit/Text'
import { Apis } from '@/services/apis'
import type { HeldId, SalesPerson } from '@/services/apis/types'
import { useStore } from '@/services/store'
import { ClueAcceptedBdSelector } from './ClueAcceptedBdSelector'
import { useReceivers } from './useReceivers'

const none = { title: '暂无可接收的客BD' }

/** Hands a lead that came from another store to one of the staff. */
export function ClueDispatchButton({ id }: { id: HeldId }) {
  const { storeId, merchantId } = useStore().state.userExtra ?? {}
  const { sheet, options, open, close } = useReceivers(
    Apis.customer.getSalesBdList,
    { storeId, merchantId },
    none,
  )
  const { submit } = useSubmit(
    async ({ id: salesBdId }: SalesPerson) => {
      await Apis.clue.dispatch({ id, salesBdId })
      close()
    },
    { events: ['refresh:list', 'refresh:detail'], success: '线索分配成功' },
  )

  return (
    <>
      <RecordButton size="md" type="tertiary" onPress={open}>
        线索分配
      </RecordButton>
      <ModalBottom ref={sheet} title="请选择接收的客BD">
        <Text style="text-12 text-2 text-center pt-12">分配后客户全部信息可见</Text>
        <ClueAcceptedBdSelector options={options} onCancel={close} onConfirm={(person) => submit(person)} />
      </ModalBottom>
    </>
  )
}
