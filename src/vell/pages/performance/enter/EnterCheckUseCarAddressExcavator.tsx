import { useState } from 'react'
import { AmountStepper } from '@/components/business/fields/AmountStepper'
import { DeviceTags } from '@/components/business/machine/DeviceTags'
import { Card } from '@/kit/Card'
import { useRequest } from '@/kit/hooks/useRequest'
import { LabelValue } from '@/kit/LabelValue'
import { Separator } from '@/kit/Separator'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { AddressRecord, ExcavatorEnterApplyDevice, HeldId } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { Toast } from '@/services/overlays'
import type { ScreenNavigation, ScreenProps } from '@/services/routes'
import { isCount, takenOf, withLine } from '../counts'
import { createKept } from '../kept'
import { ExcavatorChoice } from '../parts/ExcavatorChoice'
import { LineChoice } from '../parts/LineChoice'
import { movedSite } from '../site'
import { chosen, excavatorComplaint, excavatorEntryOf, UNPLACED } from './linesExcavator'
import type { ExcavatorEntry, ExcavatorEntryValues } from './linesExcavator'

const load = async (query: { customerOrderId: HeldId }) =>
  excavatorEntryOf(await Apis.excavator.order.enterApply(query))

type Props = { orderId: HeldId; sourceRoute?: string; navigation: ScreenNavigation }

function EntryLines({ orderId, sourceRoute, navigation }: Props) {
  const { data, setData, phase, refresh } = useRequest(load, { query: { customerOrderId: orderId } })
  const [kept] = useState(createKept<ExcavatorEntryValues>)
  const move = (place: AddressRecord) =>
    data && setData({ ...data, projectAddr: movedSite(data.projectAddr, place) })

  const info: ExcavatorEntry = data ?? {}
  const lines = listOf(info.devices)
  const setLines = (devices: ExcavatorEnterApplyDevice[]) => data && setData({ ...data, devices })

  const proceed = () => {
    const complaint = excavatorComplaint(info)
    if (complaint) return Toast.show(complaint)
    navigation.navigate('/performance/enter', { ...info, devices: takenOf(lines), sourceRoute, kept })
  }

  return (
    <ExcavatorChoice
      kind="ENTER_NOTICE"
      title="选择用车地址与设备"
      tipText="请提醒客户及时准备进场手续（放行条/报备等）"
      siteTitle="用车地址"
      unplaced={UNPLACED}
      launch={info}
      lines={lines}
      phase={phase}
      retry={refresh}
      onPlace={move}
      onChooseAll={(isTaken) => setLines(lines.map((line) => chosen(line, isTaken)))}
      onNext={proceed}
    >
      <CheckEnterDevicesCard options={lines} onChange={setLines} />
    </ExcavatorChoice>
  )
}

type CardProps = {
  options: ExcavatorEnterApplyDevice[]
  onChange: (lines: ExcavatorEnterApplyDevice[]) => void
}

/** The lines of an excavator merchant's order: which of them come now, and how many machines. */
function CheckEnterDevicesCard({ options, onChange }: CardProps) {
  return options.map((line, index) => {
    const { contractDeviceId, skuName, deviceSNFlag, tags, useDays, appurtenance } = line
    const change = (changed: ExcavatorEnterApplyDevice) => onChange(withLine(options, index, changed))
    return (
      <Card key={contractDeviceId ?? index} style="gap-12">
        <View style="row items-center gap-12">
          <LineChoice
            name={skuName}
            isChecked={line.isCheck}
            onToggle={() => change(chosen(line, !line.isCheck))}
          />
          {deviceSNFlag === true ? null : (
            <AmountStepper
              aria-label={`${skuName ?? ''}进场台量`}
              min={1}
              value={line.count}
              onChange={({ value }) => {
                const count = value ?? 1
                if (isCount(count, line.maxNum)) change({ ...line, count })
              }}
            />
          )}
        </View>
        <DeviceTags data={tags} />
        <Separator />
        <LabelValue alignment="justify" label="预计租赁时长" value={`${useDays ?? '-'}天`} />
        {appurtenance ? <LabelValue alignment="justify" label="其他属具需求" value={appurtenance} /> : null}
      </Card>
    )
  })
}

/** First step of bringing an excavator merchant's machines onto a site: where to, and which. */
export default function EnterCheckUseCarAddressExcavator({
  navigation,
  route,
}: ScreenProps<'/performance/enter/use-card'>) {
  const { id, sourceRoute } = route.params ?? {}
  return <EntryLines key={id} orderId={id} sourceRoute={sourceRoute} navigation={navigation} />
}
