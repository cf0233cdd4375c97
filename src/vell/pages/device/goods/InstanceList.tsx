/*
 * Lists the machines of one goods model page by page, under a picker that narrows them by status.
 * `MachineList` does the work: it asks for the statuses, keeps the chosen code, and puts it with
 * the goods id and the optional scope into the list's query. The two exported components differ in
 * that scope and in the event that reloads the list. A press on a machine opens its detail screen.
 */
import { useState } from 'react'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { useRequest } from '@/kit/hooks/useRequest'
import { LabelValueList } from '@/kit/LabelValueList'
import { List } from '@/kit/List'
import type { ListProps } from '@/kit/List'
import { pagesOf } from '@/kit/pagesOf'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { DeviceInstance, HeldId } from '@/services/apis/types'
import { constants } from '@/services/constants'
import { navigate } from '@/services/context'
import { listOf } from '@/services/listOf'
import { omega } from '@/services/omega'
import { DeviceStatusPicker } from './DeviceStatusPicker'

const { businessGroup, businessType } = constants.common
/**
 * Spread into both queries, so the statuses on offer and the machines listed are asked for with
 * the same codes.
 */
const excavators = { bizGroupCode: businessGroup.RENTALS, bizTypeCode: businessType.EXCAVATOR }

function MachineCard({ machine }: { machine: DeviceInstance }) {
  // `selfNo` is the heading of the card, so the 二维码 row is given just where `qrcodeNo` differs
  // from it. With both "A12", the number appears once.
  const { id, selfNo, qrcodeNo, factoryNo, statusDesc } = machine
  const open = () => {
    omega.onEvent('rizad_devdetail_code_ck', { deviceInstanceId: id })
    void navigate('/device/instance-detail', { deviceInstanceId: id })
  }
  return (
    <Card style="row items-center gap-8" onPress={open}>
      <View style="flex-1 gap-8">
        <Text style="text-16 text-500">{selfNo || '-'}</Text>
        <LabelValueList
          data={[
            selfNo !== qrcodeNo && { label: '二维码', value: qrcodeNo },
            Boolean(factoryNo) && { label: '出厂编号', value: factoryNo },
          ]}
        />
      </View>
      <Text style="text-warning">{statusDesc}</Text>
      <Chevron />
    </Card>
  )
}

type Props = { deviceMerchantGoodsId: HeldId }

/** The machines of one model, page by page, of all states or of one. */
function MachineList({
  deviceMerchantGoodsId,
  scope,
  reloadOn,
}: Props & { scope?: typeof excavators; reloadOn?: ListProps<object>['reloadOn'] }) {
  // An empty string stands for all states; it is the code of the 全部 option and is sent to the list
  // as undefined.
  const [status, setStatus] = useState('')
  // Spreading an undefined `scope` gives an empty query, so the unscoped list needs no branch of
  // its own.
  const { data, phase, refresh } = useRequest(Apis.device.instanceStatus, { query: { ...scope } })
  // Codes become strings because the picker compares them strictly with the string held in
  // `status`. The 全部 option is added below just when there are statuses; otherwise the picker
  // would get one option and not show its loading or failed state.
  const statuses = listOf(data).map(({ statusCode, statusDesc }) => ({
    statusCode: String(statusCode ?? ''),
    statusDesc: statusDesc ?? '',
  }))
  return (
    <View style="flex-1">
      <DeviceStatusPicker
        title="设备状态"
        style="mh-12 mt-8"
        options={statuses.length ? [{ statusCode: '', statusDesc: '全部' }, ...statuses] : []}
        phase={phase}
        retry={refresh}
        value={status}
        onChange={({ statusCode }) => {
          // The new code changes the query of the list below; the event gets undefined instead of
          // the empty string.
          setStatus(statusCode)
          omega.onEvent('rizad_devdetail_status_ck', { status: statusCode || undefined })
        }}
      />
      <List
        query={{ deviceMerchantGoodsId, statusCode: status || undefined, ...scope }}
        onRequest={pagesOf(Apis.device.instanceList)}
        reloadOn={reloadOn}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <MachineCard machine={item} />}
      />
    </View>
  )
}

/**
 * `MachineActions` hands the same event name to its submits, which ties this list to shelf changes
 * made on a machine's own screen.
 */
export const InstanceList = (props: Props) => <MachineList reloadOn={['refresh:list:device']} {...props} />

/**
 * Passes no `reloadOn`, so this list is not tied to that event.
 */
export const InstanceListExcavator = (props: Props) => <MachineList scope={excavators} {...props} />
