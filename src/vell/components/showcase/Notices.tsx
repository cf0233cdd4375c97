/*
 * Lists entry or exit notices and lets each card unfold the machines that belong to it. The chosen
 * kind feeds the list query, and every row opens one confirmation dialog that is mounted once
 * beside the list and reached through a ref. An unfolded card mounts one of two machine lists
 * depending on the account, and each of those loads its own detail by notice id. Inspections and
 * refresh events then renew that detail, not the notice list.
 */
import { useRef, useState } from 'react'
import { InspectPopup } from '@/components/business/inspection/InspectPopup'
import type { InspectPopupHandle } from '@/components/business/inspection/InspectPopup'
import { InstanceDevice } from '@/components/business/machine/InstanceDevice'
import { InstanceDeviceExcavator } from '@/components/business/machine/InstanceDeviceExcavator'
import { EnterExitConfirm } from '@/components/business/notice/EnterExitConfirm'
import type { EnterExitConfirmHandle } from '@/components/business/notice/EnterExitConfirm'
import { useEnterExitButtons } from '@/components/business/notice/useEnterExitButtons'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { useEvent } from '@/kit/hooks/useEvent'
import { useRequest } from '@/kit/hooks/useRequest'
import { List } from '@/kit/List'
import { pagesOf } from '@/kit/pagesOf'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Choices } from '@/kit/showcase/Choices'
import { Apis } from '@/services/apis'
import type { NoticeListItem } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { Toast } from '@/services/overlays'
import { useStore } from '@/services/store'

/**
 * The keys are sent to the server as noticeType and the values are the labels of the choices, so a
 * key can't be renamed for display reasons.
 */
const kinds = { ENTER_NOTICE: '进场', EXIT_NOTICE: '退场' }

/** Notices with the buttons that their server codes allow, their machines, and the customer's confirmation. */
export function Notices() {
  // Part of the list's query object, so a new choice changes what the list asks for.
  const [noticeType, setNoticeType] = useState('ENTER_NOTICE')
  // One dialog serves all rows: a row passes its own notice to show() instead of mounting a dialog
  // of its own.
  const confirmation = useRef<EnterExitConfirmHandle>(null)
  return (
    <View style="flex-1">
      <View style="row gap-8 ph-12 pt-12">
        <Choices options={kinds} value={noticeType} onChange={setNoticeType} />
      </View>
      <List
        query={{ noticeType }}
        onRequest={pagesOf(Apis.order.enterExitNotice.listV2)}
        keyExtractor={({ noticeId }) => String(noticeId)}
        renderItem={({ item }) => (
          <Notice notice={item} confirm={(options) => confirmation.current?.show(options)} />
        )}
      />
      <EnterExitConfirm ref={confirmation} />
    </View>
  )
}

/**
 * Borrows the type of the dialog's show method, so a change in its options is checked at the row
 * that calls it.
 */
type NoticeProps = { notice: NoticeListItem; confirm: EnterExitConfirmHandle['show'] }

/**
 * The machine list is mounted only while the card is open, so a closed card makes no detail
 * request. The buttons for details and confirmation are always there; those from
 * useEnterExitButtons follow them, with their titles as keys, which therefore have to differ
 * within one notice.
 */
function Notice({ notice, confirm }: NoticeProps) {
  const { noticeId, noticeType } = notice
  const { buttons } = useEnterExitButtons({ data: notice, noticeType })
  const [isOpen, setIsOpen] = useState(false)
  // Decides which detail endpoint an open card uses: excavator accounts get Excavators, others get
  // Machines.
  const { isExcavatorAccount } = useStore().state
  // Stays undefined when the notice has no receiver on site, and is passed to the dialog in that
  // state.
  const authorizer = notice.receiverOnSite?.personName
  return (
    <Card>
      <Text style="text-16 text-500">{notice.projectName}</Text>
      <Text style="text-12 text-2 mb-8">{`${noticeId} · ${notice.noticeStatusDesc}`}</Text>
      {isOpen ? isExcavatorAccount ? <Excavators noticeId={noticeId} /> : <Machines notice={notice} /> : null}
      <View style="row wrap justify-end gap-8 mt-8">
        <Button size="md" type="fourth" onPress={() => setIsOpen(!isOpen)}>
          设备
        </Button>
        <Button size="md" type="fourth" onPress={() => confirm({ noticeId, noticeType, authorizer })}>
          确认单
        </Button>
        {buttons.map(({ title, type, onPress }) => (
          <Button key={title} size="md" type={type} onPress={onPress}>
            {title}
          </Button>
        ))}
      </View>
    </Card>
  )
}

/**
 * Loads the detail of one notice and draws a row for each machine in it. One InspectPopup below
 * the rows is shared; pressing a row fills it with that machine, its vehicle and the transport
 * ids.
 */
function Machines({ notice: { noticeId, noticeType } }: { notice: NoticeListItem }) {
  // Any type other than ENTER_NOTICE is handled as an exit, both for the endpoint and for the type
  // given to the popup.
  const isEntry = noticeType === 'ENTER_NOTICE'
  const load = isEntry ? Apis.enter.notice.detail : Apis.enter.notice.exitDetail
  const { data, renew } = useRequest(load, { query: { noticeId } })
  const popup = useRef<InspectPopupHandle>(null)
  // Flattens vehicles, their device groups and the machines in them into one list, keeping with
  // each machine the vehicle and sale line it came from, since the popup needs both. Two vehicles,
  // one with groups of 2 and 1 machines and one with a single group of 1, give 4 rows. A group
  // without machines adds no row.
  const machines = listOf(data?.transportWorkOrderList).flatMap((vehicle) =>
    listOf(vehicle.transportDeviceList).flatMap(({ customerSellItemDevice, deviceInstanceList }) =>
      listOf(deviceInstanceList).map((machine) => ({ machine, vehicle, line: customerSellItemDevice })),
    ),
  )
  // The index counts through the flattened list, not within a vehicle. So index 0 alone offers the
  // repair action, index 1 and 3 have the slide action, and index 2 has neither.
  return (
    <>
      {machines.map(({ machine, vehicle, line }, index) => {
        // Sets both the look of the row and the popup's mode: a verified machine opens its
        // existing result as DETAIL, and any other status starts a new one with ADD.
        const isChecked = machine.deviceTransportStatus === 'VERIFIED'
        const inspect = () =>
          popup.current?.show({
            mode: isChecked ? 'DETAIL' : 'ADD',
            noticeType: isEntry ? 'ENTER_NOTICE' : 'EXIT_NOTICE',
            noticeId,
            deviceInstanceId: machine.deviceInstanceId,
            deviceName: line?.customerSellItemName,
            deviceNumber: machine.selfNo,
            transportId: data?.transportId,
            transportWorkOrderId: vehicle.transportWorkOrderId,
            transportWorkOrderStatus: vehicle.status,
            // Loads the detail again so that isChecked and the error count come from the server's
            // new status, not from a local guess.
            onSuccess: () => void renew(),
          })
        return (
          <InstanceDevice
            key={index}
            style="mb-4"
            data={machine}
            index={index}
            isChecked={isChecked}
            checkResultErrNum={machine.enterCheckResultErrNum}
            onPress={inspect}
            onPressRepair={index === 0 ? () => Toast.show('报修') : undefined}
            slideActions={
              index % 2
                ? [{ name: '移除', children: [{ name: '确认', onPress: () => Toast.show('已移除') }] }]
                : []
            }
          />
        )
      })}
      <InspectPopup ref={popup} />
    </>
  )
}

/**
 * The excavator counterpart of Machines, with its own endpoint and a flat list, so no flattening
 * is needed. Each row merges two records; where both have a field, deviceFmsInfo wins because it
 * is spread last. A missing record adds nothing to the merge, and without deviceFmsInfo the row's
 * isChecked is undefined.
 */
function Excavators({ noticeId }: { noticeId: NoticeListItem['noticeId'] }) {
  const { data, renew } = useRequest(Apis.excavator.enter.detail, { query: { noticeId } })
  // Lets code elsewhere ask for a reload by event, because this list has no callback of its own
  // that reports a change.
  useEvent('ENTER_NOTICE_DETAIL_REFRESH', renew)
  return listOf(data?.noticeTicketDeviceInfoList).map(({ deviceInstanceInfo, deviceFmsInfo }, index) => (
    <InstanceDeviceExcavator
      key={index}
      style="mb-4"
      noticeId={noticeId}
      canChangeTime
      data={{ ...deviceInstanceInfo, ...deviceFmsInfo }}
      isChecked={deviceFmsInfo?.hasChecked}
      checkResultErrNum={deviceFmsInfo?.checkResultErrNum}
      onPress={() => Toast.show('打开设备')}
    />
  ))
}
