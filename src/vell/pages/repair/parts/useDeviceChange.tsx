import { useRoute } from '@react-navigation/native'
import { useRef } from 'react'
import { Button } from '@/kit/Button'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { DialogCard } from '@/kit/overlays/DialogCard'
import { ModalElement } from '@/kit/overlays/ModalElement'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { HeldId, RepairWorkOrder } from '@/services/apis/types'
import { DeviceSearch, leaveSearch, NO_MACHINE } from '@/services/deviceSearch'
import type { DeviceSearchParams, ScanResult } from '@/services/deviceSearch'
import { omega } from '@/services/omega'

/** Names another machine of the same lease for a repair. `dialog` asks about one that is in repair already. */
export function useDeviceChange({ id, customerAndOrderInfo }: RepairWorkOrder) {
  const route = useRoute()
  const question = useRef<ModalHandle>(null)
  const repeated = useRef<HeldId>(undefined)

  const { submit } = useSubmit(
    async ({ boundData }: ScanResult) => {
      const deviceInstanceId = boundData?.id
      return { deviceInstanceId, reply: await Apis.repair.changeDevice({ id, deviceInstanceId }) }
    },
    {
      validate: ({ boundData }) => (boundData?.id ? undefined : NO_MACHINE),
      events: ['refresh:list:repair', 'refresh:detail:repair'],
      success: ({ reply }) => (reply?.changeSuccess ? '更换成功~!' : undefined),
      async onDone({ deviceInstanceId, reply }) {
        if (reply?.changeSuccess) return void leaveSearch.next('/repair/detail', { id })
        if (!reply?.duplicate) {
          return void leaveSearch.next('/qr-code-scanner-landing', { message: reply?.msg ?? '', params })
        }
        if (!(await leaveSearch.isOpen())) return
        repeated.current = deviceInstanceId
        question.current?.show()
      },
    },
  )

  const params: DeviceSearchParams = {
    scene: 'DEFAULT',
    searchScene: 'DEVICE_REPAIR_TICKET',
    deviceRepairTicketConditionObj: { orderId: customerAndOrderInfo?.orderId },
    emptyText: '不是订单关联设备',
    onSuccess: (result) => void submit(result),
  }

  const closeAsRepeated = () => {
    question.current?.hide()
    void leaveSearch.replace(route.key, '/repair/complete-ahead', {
      solutionType: 'ERR_FREE',
      issueType: 'REPEATED_REPAIR',
      deviceInstanceId: repeated.current,
      id,
    })
  }

  return {
    changeDevice() {
      omega.onEvent('rizad_otcrepair_detail_change_ck')
      void DeviceSearch.search(params)
    },
    dialog: (
      <ModalElement
        ref={question}
        persistent
        overOthers
        label="重复报修"
        style="justify-center"
        onEscape={() => question.current?.hide()}
      >
        <DialogCard text="这台设备正在其他报修流程处理中，确定是这台设备吗？">
          <View style="gap-12">
            <Button size="xl" onPress={closeAsRepeated}>
              是，这台设备重复报修
            </Button>
            <Button size="xl" type="tertiary" onPress={() => question.current?.hide()}>
              不是，扫码其他设备
            </Button>
          </View>
        </DialogCard>
      </ModalElement>
    ),
  }
}
