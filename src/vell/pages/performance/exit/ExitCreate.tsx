import { useEffect, useRef, useState } from 'react'
import { EnterExitTopSteps } from '@/components/business/notice/EnterExitTopSteps'
import { ExcavatorLine } from '@/components/business/notice/ExcavatorLine'
import { noticeKinds } from '@/components/business/notice/noticeKinds'
import { SchemaForm } from '@/kit/form/SchemaForm'
import type { FormValues, SchemaFormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import type { ScrollAreaHandle } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import { contentOf } from '@/services/contentOf'
import { listOf } from '@/services/listOf'
import type { ScreenNavigation, ScreenProps } from '@/services/routes'
import { chosenContact } from '../contacts'
import { machinesIn } from '../counts'
import { showLaunched } from '../excavator'
import { ExcavatorSummary } from '../parts/ExcavatorSummary'
import { LaunchFooter } from '../parts/LaunchFooter'
import { SectionTitle } from '../parts/SectionTitle'
import { excavatorExitRequest, excavatorExitStart } from './exitExcavator'
import type { ExcavatorExit, ExcavatorExitValues } from './exitExcavator'
import { exitFieldsExcavator } from './exitFieldsExcavator'
import { ExitMachineFacts } from './ExitMachineFacts'

function ExitForm({ exit, navigation }: { exit: ExcavatorExit; navigation: ScreenNavigation }) {
  const { customerOrderId, contactsList, sourceRoute } = exit
  const machines = listOf(exit.devices)
  const count = machinesIn(machines)
  const form = useRef<SchemaFormHandle<ExcavatorExitValues>>(null)
  const scroller = useRef<ScrollAreaHandle>(null)
  const [start] = useState(() => excavatorExitStart(exit))
  const [fields] = useState(() => exitFieldsExcavator(exit))
  const [leaseEnd, setLeaseEnd] = useState(start.estimatedLeaseEndDate)

  useEffect(() => {
    if (!leaseEnd) return
    form.current?.setFieldsConfig({ latestLeaveDate: { afterDate: leaseEnd, defaultDate: leaseEnd } })
  }, [leaseEnd])

  const readValues = () => form.current?.getFieldsValue()[0] ?? start
  const change = (changed: Partial<ExcavatorExitValues>, _values: object, data: FormValues) => {
    const { estimatedLeaseEndDate, stayProjectSite } = changed
    if (estimatedLeaseEndDate) setLeaseEnd(estimatedLeaseEndDate)
    const following: Partial<ExcavatorExitValues> = {
      ...chosenContact(contactsList, data, ['contactName', 'contactPhone']),
      ...(estimatedLeaseEndDate && { latestLeaveDate: undefined }),
      ...(stayProjectSite !== undefined && { estimatedStayDay: undefined, latestLeaveDate: undefined }),
    }
    form.current?.setFieldsValue(following)
    exit.kept?.keep({ ...exit.kept.read(), ...changed, ...following })
  }

  const { submit } = useSubmit(() => Apis.excavator.exit.submit(excavatorExitRequest(exit, readValues())), {
    validate: () => form.current?.validateFields(),
    success: '提交成功',
    events: ['refresh:order-list'],
    onDone: (noticeId) =>
      void showLaunched({ page: '/exit/detail', noticeId, customerOrderId, sourceRoute, navigation }),
  })

  return (
    <Page>
      <Header />
      <EnterExitTopSteps
        datas={noticeKinds.EXIT_NOTICE.steps}
        tipText="请提醒客户及时准备退场手续（放行条/报备等）"
      />
      <ScrollArea ref={scroller} style="flex-1" contentContainerStyle="pb-12">
        <SectionTitle>退场信息</SectionTitle>
        <SchemaForm<ExcavatorExitValues>
          ref={form}
          fields={fields}
          initialValues={start}
          scrollRef={scroller}
          onValuesChange={change}
        />
        <ExcavatorSummary launch={exit} title="退场设备">
          {machines.map((machine, index) => (
            <ExcavatorLine
              key={index}
              title={machine.factoryNo || '-'}
              tags={machine.tags}
              appurtenance={machine.appurtenance}
            >
              <ExitMachineFacts machine={machine} />
            </ExcavatorLine>
          ))}
        </ExcavatorSummary>
      </ScrollArea>
      <LaunchFooter text={`已选 ${count} 台设备`} count={count} action="提交" onPress={() => submit()} />
    </Page>
  )
}

/** Second step of taking an excavator merchant's machines off a site: when, to whom and how. */
export default function ExitCreate({ navigation, route }: ScreenProps<'/performance/exit'>) {
  const exit = route.params ?? {}
  return (
    <ExitForm key={contentOf([exit.customerOrderId, exit.devices])} exit={exit} navigation={navigation} />
  )
}
