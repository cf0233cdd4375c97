import { useRef } from 'react'
import { ExitDeviceCardExcavator } from '@/components/business/machine/ExitDeviceCardExcavator'
import { EnterExitTopSteps } from '@/components/business/notice/EnterExitTopSteps'
import { stepOf, stepsOf } from '@/components/business/notice/noticeSteps'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Header } from '@/kit/Header'
import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { IconShareLine } from '@/kit/icons/IconShareLine'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { HeldId } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { openFulfillmentPage } from '../excavatorPages'
import { InspectedCount } from '../InspectedCount'
import { useClosingSignals } from '../useClosingSignals'
import { InspectionShareModal } from './InspectionShareModal'
import type { InspectionShareHandle } from './InspectionShareModal'

const { detail, checkIsExitDevice } = Apis.excavator.exit

/** An excavator merchant's machines that are to leave a site. The customer's person may inspect them as well. */
export default function InspectionDetailExitExcavator({
  route,
}: ScreenProps<'/inspection/detail/exit@excavator'>) {
  const { noticeId } = route.params ?? {}
  useClosingSignals('exit')
  const { data, phase, refresh } = useRequest(detail, {
    query: { noticeId },
    reloadOn: ['H5_REFRESH_EXIT_INSPECTION_DETAIL'],
  })
  const isStillFocused = useIsStillFocused()
  const sharing = useRef<InspectionShareHandle>(null)

  const machines = listOf(data?.devices)
  const step = stepOf(data?.processCode)

  const { submit: inspect } = useSubmit(
    async (deviceInstanceId: HeldId) => {
      if (!(await checkIsExitDevice({ deviceInstanceId, noticeId }))) throw new Error('非本次退场设备')
      return deviceInstanceId
    },
    { onDone: (id) => void (isStillFocused() && openFulfillmentPage('exitinspection', id, noticeId)) },
  )

  return (
    <Page>
      <Header
        title="退场验机"
        Right={
          <Button type="flat" aria-label="分享" hitSlop={12} onPress={() => sharing.current?.show()}>
            <IconShareLine width={20} height={20} style={css('text-1')} />
          </Button>
        }
      />
      {data === undefined ? (
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      ) : (
        <>
          {step === undefined ? null : <EnterExitTopSteps datas={stepsOf('EXIT_NOTICE')} step={step} />}
          <ScrollArea style="flex-1" contentContainerStyle="pb-12">
            <InspectedCount
              total={machines.length}
              inspected={machines.filter(({ hasChecked }) => hasChecked === true).length}
            />
            {machines.map((machine, index) => (
              <ExitDeviceCardExcavator
                key={index}
                detail={machine}
                toCheck={({ deviceInstance }) => inspect(deviceInstance?.deviceInstanceId)}
                toCheckDetail={({ deviceInstance }) =>
                  openFulfillmentPage('exitinspectiondetail', deviceInstance?.deviceInstanceId, noticeId)
                }
              />
            ))}
          </ScrollArea>
        </>
      )}
      <InspectionShareModal ref={sharing} noticeTicketId={noticeId} />
    </Page>
  )
}
