import { useState } from 'react'
import { DeviceTags } from '@/components/business/machine/DeviceTags'
import { Card } from '@/kit/Card'
import { useRequest } from '@/kit/hooks/useRequest'
import { LabelValue } from '@/kit/LabelValue'
import { Separator } from '@/kit/Separator'
import { Apis } from '@/services/apis'
import type { AddressRecord, ExcavatorExitApplyDevice, HeldId } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { Toast } from '@/services/overlays'
import type { ScreenNavigation, ScreenProps } from '@/services/routes'
import { takenOf, withLine } from '../counts'
import { createKept } from '../kept'
import { ExcavatorChoice } from '../parts/ExcavatorChoice'
import { LineChoice } from '../parts/LineChoice'
import { movedSite } from '../site'
import { chosen, excavatorExitComplaint, excavatorExitOf, methodOfEntry, UNPLACED } from './exitExcavator'
import type { ExcavatorExit, ExcavatorExitValues } from './exitExcavator'
import { ExitMachineFacts } from './ExitMachineFacts'

const load = async (query: { customerOrderId: HeldId }) =>
  excavatorExitOf(await Apis.excavator.order.exitApply(query))

type Props = { orderId: HeldId; sourceRoute?: string; navigation: ScreenNavigation }

function ExitMachines({ orderId, sourceRoute, navigation }: Props) {
  const { data, setData, phase, refresh } = useRequest(load, { query: { customerOrderId: orderId } })
  const [kept] = useState(createKept<ExcavatorExitValues>)
  const move = (place: AddressRecord) =>
    data && setData({ ...data, projectAddr: movedSite(data.projectAddr, place) })

  const record: ExcavatorExit = data ?? {}
  const machines = listOf(record.devices)
  const taken = takenOf(machines)
  const setMachines = (devices: ExcavatorExitApplyDevice[]) => data && setData({ ...data, devices })

  const proceed = () => {
    const complaint = excavatorExitComplaint(record)
    if (complaint) return Toast.show(complaint)
    navigation.navigate('/performance/exit', {
      ...record,
      devices: taken,
      sourceRoute,
      enterLogisticsMethods: methodOfEntry(taken),
      kept,
    })
  }

  return (
    <ExcavatorChoice
      kind="EXIT_NOTICE"
      title="选择装车地址与退场设备"
      siteTitle="装车地址"
      unplaced={UNPLACED}
      launch={record}
      lines={machines}
      phase={phase}
      retry={refresh}
      onPlace={move}
      onChooseAll={(isTaken) => setMachines(machines.map((machine) => chosen(machine, isTaken)))}
      onNext={proceed}
    >
      <CheckExitDevicesCard options={machines} onChange={setMachines} />
    </ExcavatorChoice>
  )
}

type CardProps = {
  options: ExcavatorExitApplyDevice[]
  onChange: (machines: ExcavatorExitApplyDevice[]) => void
}

/** The machines that an excavator merchant's order has on its site: which of them leave. */
function CheckExitDevicesCard({ options, onChange }: CardProps) {
  return options.map((machine, index) => {
    const { deviceInstanceId, factoryNo, isCheck, tags, appurtenance } = machine
    return (
      <Card key={deviceInstanceId ?? index} style="gap-12">
        <LineChoice
          name={factoryNo}
          isChecked={isCheck}
          onToggle={() => onChange(withLine(options, index, chosen(machine, !isCheck)))}
        />
        <DeviceTags data={tags} />
        <Separator />
        {appurtenance ? <LabelValue alignment="justify" label="其他属具需求" value={appurtenance} /> : null}
        <ExitMachineFacts machine={machine} />
      </Card>
    )
  })
}

/** First step of taking an excavator merchant's machines off a site: from where, and which. */
export default function ExitCheckUseCarAddressExcavator({
  navigation,
  route,
}: ScreenProps<'/performance/exit/use-card'>) {
  const { id, sourceRoute } = route.params ?? {}
  return <ExitMachines key={id} orderId={id} sourceRoute={sourceRoute} navigation={navigation} />
}
