import { useEffect, useRef } from 'react'
import { DeviceTags } from '@/components/business/machine/DeviceTags'
import { InstanceDeviceExcavator } from '@/components/business/machine/InstanceDeviceExcavator'
import { noticeKinds } from '@/components/business/notice/noticeKinds'
import { Card } from '@/kit/Card'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Modal } from '@/kit/overlays/Modal'
import { Page } from '@/kit/Page'
import { RecordButton } from '@/kit/RecordButton'
import { EmptyStatus } from '@/kit/ListStatus'
import { Row } from '@/kit/Row'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { ExcavatorMachine, HeldId } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import { listOf } from '@/services/listOf'
import type { ScreenNavigation, ScreenProps } from '@/services/routes'
import { leaseDayOf } from './leaseDay'
import type { LeaseDay } from './leaseDay'

type MachineProps = {
  machine: ExcavatorMachine
  isEntry: boolean
  day: LeaseDay
  onChange: () => unknown
}

function MachineCard({ machine, isEntry, day, onChange }: MachineProps) {
  const { skuName, tags, deviceInstanceInfo, deviceFmsInfo } = machine
  const device = { ...deviceInstanceInfo, ...deviceFmsInfo }
  return (
    <Card style="gap-8">
      <Text style="text-16 text-500">{skuName || '-'}</Text>
      <DeviceTags data={tags} />
      <InstanceDeviceExcavator
        data={device}
        contentStyle="bg-fill-1 rounded-8"
        isChecked={device.hasChecked}
        checkResultErrNum={device.checkResultErrNum}
        showCheckResult={false}
        showCheckTime={!isEntry}
      />
      <View>
        <Row label={day.label}>
          <View style="row items-center gap-12">
            <Text>{day.text}</Text>
            <RecordButton
              type="flat"
              hitSlop={12}
              aria-label={`修改${device.factoryNo ?? ''}${day.label}`}
              onPress={onChange}
            >
              修改
            </RecordButton>
          </View>
        </Row>
        <Separator />
        <Row label={`${noticeKinds[isEntry ? 'ENTER_NOTICE' : 'EXIT_NOTICE'].word}小时数`}>
          {`${device.runningTime ?? ''} 小时`}
        </Row>
      </View>
    </Card>
  )
}

type Props = { noticeId: HeldId; isEntry: boolean; navigation: ScreenNavigation }

function Launch({ noticeId, isEntry, navigation }: Props) {
  const { word } = noticeKinds[isEntry ? 'ENTER_NOTICE' : 'EXIT_NOTICE']
  const { data, phase, refresh, renew } = useRequest(Apis.enter.notice.detail, { query: { noticeId } })
  const machines = listOf(data?.noticeTicketDeviceInfoList)

  const isChanged = useRef(false)
  useEffect(
    () => () => {
      if (isChanged.current) eventEmitter.emit('ENTER_NOTICE_DETAIL_REFRESH')
    },
    [],
  )
  const { submit: saveDay } = useSubmit(Apis.performance.updateLeaseTime, {
    renew,
    onDone() {
      isChanged.current = true
    },
  })
  const changeDay = ({ deviceFmsInfo }: ExcavatorMachine, { field, start, earliest }: LeaseDay) =>
    Modal.pickDateTime({
      mode: 'date',
      format: 'YYYY-MM-DD',
      defaultDate: start,
      afterDate: earliest,
      onSubmit: (day) => saveDay({ serviceOrderId: deviceFmsInfo?.serviceOrderId, [field]: day }),
    })

  const { submit: launch } = useSubmit(
    () =>
      Apis.performance.enter.launchConfirm({
        noticeTicketId: noticeId,
        deviceInstanceIds: listOf(
          machines.map(({ deviceInstanceInfo }) => deviceInstanceInfo?.deviceInstanceId),
        ),
      }),
    {
      success: '提交成功',
      events: ['success:enter-confirm'],
      onDone() {
        isChanged.current = false // the launch makes the details load anew by itself
        navigation.goBack()
      },
    },
  )

  return (
    <Page>
      <Header title={`发起${word}确认`} />
      {data ? (
        <>
          <ScrollArea style="flex-1" contentContainerStyle="pb-12">
            <Text style="text-14 text-2 ph-16 pt-12">
              {`本次${word}共交付 `}
              <Text style="text-14 text-1 text-500">{machines.length || '-'}</Text>
              {' 台设备'}
            </Text>
            {machines.map((machine, index) => {
              const day = leaseDayOf(machine, { isEntry, releaseTime: data.releaseTime })
              return (
                <MachineCard
                  key={machine.deviceInstanceInfo?.deviceInstanceId ?? index}
                  machine={machine}
                  isEntry={isEntry}
                  day={day}
                  onChange={() => changeDay(machine, day)}
                />
              )
            })}
          </ScrollArea>
          <Footer>
            <RecordButton size="xxl" onPress={() => launch()}>
              提交
            </RecordButton>
          </Footer>
        </>
      ) : (
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      )}
    </Page>
  )
}

/** Asks an excavator merchant's customer to confirm an entry or exit, once the days of its machines are right. */
export default function LaunchConfirm({ navigation, route }: ScreenProps<'/enter/launch-confirm'>) {
  const { noticeId, noticeType } = route.params ?? {}
  const isEntry = noticeType === 'ENTER_NOTICE'
  return <Launch key={noticeId} noticeId={noticeId} isEntry={isEntry} navigation={navigation} />
}
