import { Fragment } from 'react'
import { CarriedDevice } from '@/components/business/dispatch/CarriedDevice'
import { InstanceDevice } from '@/components/business/machine/InstanceDevice'
import { Banner } from '@/kit/Banner'
import { Card } from '@/kit/Card'
import { CollapseItem } from '@/kit/CollapseItem'
import { Separator } from '@/kit/Separator'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { CarriedLine, LoadedMachine, TransportWorkOrder } from '@/services/apis/types'
import { push } from '@/services/context'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { objectToQuery } from '@/services/objectToQuery'
import { inspectedRows, isInspectedView } from '../inspected'
import { unload } from '../loading'
import { LineHead } from './LineHead'
import { LoadingRows } from './LoadingRows'

type Props = {
  detail: TransportWorkOrder
  setDetail: (detail: TransportWorkOrder) => void
  noticeMsg?: string | null
  isExit: boolean
}

const loadedStages = ['ARRIVE_LOAD_LOADED', 'ARRIVE_UNLOAD_CLOCKED', 'COMPLETED']

/** The machines on the vehicle: being loaded, loaded, or inspected in the store's name. */
export function DeviceCard({ detail, setDetail, noticeMsg, isExit }: Props) {
  if (isInspectedView(detail)) return <InspectedDevices detail={detail} isExit={isExit} />
  const lines = listOf(detail.deviceCustomerSellItems)
  const isLoaded = loadedStages.includes(detail.stage ?? '')
  const remove = (line: CarriedLine, index: number) =>
    setDetail({ ...detail, deviceCustomerSellItems: unload(detail.deviceCustomerSellItems, line, index) })
  return (
    <Card style="gap-12">
      <Title>装车设备</Title>
      <Separator />
      {lines.map((line, lineIndex) => {
        const head = <LineHead line={line} hasPicture={Boolean(noticeMsg)} />
        if (isLoaded) {
          return (
            <CollapseItem key={lineIndex} title={head} headerStyle="ph-0" defaultValue={lines.length === 1}>
              {listOf(line.deviceInstances).map((row, index) => (
                <InstanceDevice key={index} index={index} data={row} showCheckResult={false} />
              ))}
            </CollapseItem>
          )
        }
        return (
          <View key={lineIndex} style="gap-8">
            {head}
            {noticeMsg ? null : (
              <LoadingRows rows={listOf(line.deviceInstances)} onRemove={(index) => remove(line, index)} />
            )}
          </View>
        )
      })}
    </Card>
  )
}

/** Opens the inspection of a machine, read-only once the customer has confirmed it. */
function openCheck({ deviceInstanceId }: LoadedMachine, detail: TransportWorkOrder, isExit: boolean) {
  const { noticeId, transportWorkOrderId, isConfirm } = detail
  const query = isExit
    ? { deviceInstanceId, noticeId }
    : { deviceInstanceId, noticeId, transportWorkOrderId, readonly: isConfirm ? '1' : '0' }
  return push('/single-webview', {
    uri: `/v2/pages/${isExit ? 'exit' : 'enter'}/check-detail?${objectToQuery(query)}`,
  })
}

function InspectedDevices({ detail, isExit }: Pick<Props, 'detail' | 'isExit'>) {
  const lines = inspectedRows(detail)
  const faults = lines
    .flatMap(({ rows }) => rows)
    .reduce((sum, { exitCheckResultErrNum }) => sum + numberOf(exitCheckResultErrNum), 0)
  return (
    <Card style="gap-12">
      {isExit && faults > 0 ? (
        <Banner type="warning" style="rounded-4">
          请及时联系交付，沟通设备损坏情况
        </Banner>
      ) : null}
      <Title>装车设备</Title>
      {lines.map(({ line, rows }, lineIndex) => (
        <Fragment key={lineIndex}>
          <CarriedDevice line={line} />
          {rows.map((row, index) => {
            const isChecked = row.status !== 'ENTER_WAIT_CHECK'
            return (
              <InstanceDevice
                key={index}
                index={index}
                data={row}
                isChecked={isChecked}
                checkResultErrNum={isExit ? row.exitCheckResultErrNum : row.enterCheckResultErrNum}
                onPress={isChecked ? () => openCheck(row, detail, isExit) : undefined}
              />
            )
          })}
        </Fragment>
      ))}
    </Card>
  )
}
