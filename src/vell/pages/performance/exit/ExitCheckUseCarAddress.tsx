import { useState } from 'react'
import { Banner } from '@/kit/Banner'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { AddressRecord, ExitApplyDevice, HeldId } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { Toast } from '@/services/overlays'
import type { ScreenNavigation, ScreenProps } from '@/services/routes'
import { machinesIn, takenOf } from '../counts'
import { createKept } from '../kept'
import { LaunchFooter } from '../parts/LaunchFooter'
import { SectionTitle } from '../parts/SectionTitle'
import { UseCardAddress } from '../parts/UseCardAddress'
import { movedNamedSite } from '../site'
import { CheckExitDevicesCard } from './CheckExitDevicesCard'
import { counted, exitComplaint } from './exit'
import type { Exit, ExitValues } from './exit'
import { RentingCard } from './RentingCard'

async function load(query: { customerOrderId: HeldId }) {
  const [record, renting] = await Promise.all([
    Apis.performance.exit.apply(query),
    Apis.performance.exit.getRentingDevices(query),
  ])
  return { record: record ?? {}, renting }
}

type Props = { orderId: HeldId; isChangeDevice: boolean; navigation: ScreenNavigation }

function ExitLines({ orderId, isChangeDevice, navigation }: Props) {
  const { data, setData, phase, refresh } = useRequest(load, { query: { customerOrderId: orderId } })
  const [kept] = useState(createKept<ExitValues>)
  const move = (place: AddressRecord) => {
    if (!data) return
    const { record } = data
    setData({
      ...data,
      record: { ...record, projectAddr: movedNamedSite(record.projectAddr, place) },
    })
  }

  const record: Exit = data?.record ?? {}
  const lines = listOf(record.applyDevices)
  const taken = takenOf(lines)
  const count = machinesIn(lines)
  const isAll = taken.length === lines.length
  const word = isChangeDevice ? '换机' : '退场'
  const setLines = (applyDevices: ExitApplyDevice[]) =>
    data && setData({ ...data, record: { ...data.record, applyDevices } })

  const proceed = () => {
    const complaint = exitComplaint(record)
    if (complaint) return Toast.show(complaint)
    navigation.navigate('/performance/exit', {
      ...record,
      applyDevices: taken,
      deviceNum: count,
      isChangeDevice,
      kept,
    })
  }

  return (
    <Page>
      <Header title={`选择装车地址与${isChangeDevice ? '换机' : ''}设备`} />
      {isChangeDevice ? (
        <Banner type="warning">发起换机后，本页面选中的换机设备可以由销售发起进场</Banner>
      ) : null}
      {data ? (
        <ScrollArea style="flex-1" contentContainerStyle="pb-12">
          <UseCardAddress
            title="装车地址"
            projectAddr={record.projectAddr}
            onChange={move}
            tip="请确认装车地址是否正确"
          />
          <RentingCard renting={data.renting} />
          {lines.length ? (
            <>
              <SectionTitle hint={`请勾选您要${word}的设备`}>{`${word}设备`}</SectionTitle>
              <CheckExitDevicesCard options={lines} onChange={setLines} />
            </>
          ) : (
            <EmptyStatus phase="idle" retry={refresh} />
          )}
        </ScrollArea>
      ) : (
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      )}
      {lines.length ? (
        <LaunchFooter
          text={`已选${count}台设备`}
          count={count}
          all={{ isChecked: isAll, onToggle: () => setLines(lines.map((line) => counted(line, !isAll))) }}
          action="下一步"
          disabled={!taken.length}
          onPress={proceed}
        />
      ) : null}
    </Page>
  )
}

/** First step of taking machines off a site, or of exchanging them: from where, and which. */
export default function ExitCheckUseCarAddress({
  navigation,
  route,
}: ScreenProps<'/performance/exit/use-card'>) {
  const { id, isChangeDevice } = route.params ?? {}
  // A link brings the value as a text.
  const isChange = String(isChangeDevice) === 'true'
  return (
    <ExitLines key={`${id} ${isChange}`} orderId={id} isChangeDevice={isChange} navigation={navigation} />
  )
}
