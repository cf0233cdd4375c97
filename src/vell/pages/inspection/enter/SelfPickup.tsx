import { DeviceCardEnter } from '@/components/business/inspection/DeviceCardEnter'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { useEvent } from '@/kit/hooks/useEvent'
import { useRequest } from '@/kit/hooks/useRequest'
import { useMarkedData } from '@/kit/hooks/useMarkedData'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import { listOf } from '@/services/listOf'
import type { ParamsOf } from '@/services/routes'
import { withScanned } from './entryChecks'
import { useEntryInspection } from './useEntryInspection'

/** Inspects machines that the customer has fetched, or the store has brought. */
export function SelfPickup({ params }: { params: Partial<ParamsOf<'/inspection/detail/enter'>> }) {
  const { noticeId } = params
  const request = useRequest(Apis.inspection.enter.getNoticeDeviceDetail, {
    query: { noticeTicketId: noticeId },
  })
  const { data, phase, refresh, renew } = request
  // Nothing else loads it anew: only this screen knows what was scanned.
  useEvent('H5_REFRESH_ENTER_INSPECTION_DETAIL', () => void renew())
  const { newest, change } = useMarkedData(request)

  const [first] = listOf(data?.noticeTicketOrderDevices)
  const { search, toDetail } = useEntryInspection({
    params,
    detailQuery: { readonly: first?.enterConfirmed === true ? '1' : '0' },
    refusal: '非本次进场验机设备',
    lines: () =>
      listOf(newest()?.noticeTicketOrderDevices).flatMap(({ noticeTicketDevices }) =>
        listOf(noticeTicketDevices),
      ),
    mark: (id) =>
      change((detail) => ({
        ...detail,
        noticeTicketOrderDevices: listOf(detail?.noticeTicketOrderDevices).map((group) => ({
          ...group,
          noticeTicketDevices: withScanned(group.noticeTicketDevices, id),
        })),
      })),
  })

  const lines = listOf(first?.noticeTicketDevices)
  return (
    <>
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        {lines.length ? null : <EmptyStatus shape="cards" phase={phase} retry={refresh} />}
        {lines.map((line, index) => (
          <DeviceCardEnter key={index} detail={line} toDetail={toDetail} />
        ))}
      </ScrollArea>
      {first && first.deviceAllChecked !== true ? (
        <Footer>
          <Button
            size="xxl"
            onPress={() =>
              search({
                scene: 'INTO_FIELD_CHECKING',
                intoFieldCheckingConditionObj: { noticeTicketId: noticeId },
              })
            }
          >
            去验机
          </Button>
        </Footer>
      ) : null}
    </>
  )
}
