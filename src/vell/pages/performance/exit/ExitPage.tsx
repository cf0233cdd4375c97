import { useRef, useState } from 'react'
import { useOpenCheck } from '@/components/business/hooks/useOpenCheck'
import { EarliestTime } from '@/components/business/notice/EarliestTime'
import { TimeRulesSheet } from '@/components/business/notice/TimeRulesSheet'
import { useTimeRules } from '@/components/business/notice/useTimeRules'
import { SchemaForm } from '@/kit/form/SchemaForm'
import type { FormValues, SchemaFormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useSubmit } from '@/kit/hooks/useSubmit'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import type { ScrollAreaHandle } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import { LOGISTICS_METHODS } from '@/services/constants'
import { contentOf } from '@/services/contentOf'
import { leadOn } from '@/services/context'
import { timeText } from '@/services/dates'
import { listOf } from '@/services/listOf'
import { Toast } from '@/services/overlays'
import type { ScreenNavigation, ScreenProps } from '@/services/routes'
import { chosenContact } from '../contacts'
import { AddressCard } from '../parts/AddressCard'
import { HelpLabel } from '../parts/HelpLabel'
import { LaunchFooter } from '../parts/LaunchFooter'
import { SectionTitle } from '../parts/SectionTitle'
import { useFieldsConfig } from '../parts/useFieldsConfig'
import { useTimeRemark } from '@/components/business/notice/useTimeRemark'
import { exitRequest } from './exit'
import type { Exit, ExitValues } from './exit'
import { exitFields } from './exitFields'

const releaseHelp = (
  <HelpLabel
    label="计划退租时间"
    text="干租设备10:00（含）至15:00间退场，当天计0.5天租金"
    confirmText="我知道了"
  />
)

function ExitForm({ exit, navigation }: { exit: Exit; navigation: ScreenNavigation }) {
  const { customerOrderId, projectAddr, projectName, customerName, contactsList, deviceNum = 0 } = exit
  const form = useRef<SchemaFormHandle<ExitValues>>(null)
  const scroller = useRef<ScrollAreaHandle>(null)
  const sheet = useRef<ModalHandle>(null)
  const [start] = useState<ExitValues>(
    () => exit.kept?.read() ?? { logisticsMethods: exit.logisticsMethods ?? undefined },
  )
  const [fields] = useState(() => exitFields(exit))
  const [release, setRelease] = useState(start.releaseTime)
  /** The time that was picked last, whichever it is. */
  const [picked, setPicked] = useState(start.exitSiteTime)
  const costsMore = (method?: number | null) =>
    exit.hasSelfPickupNotice === true && method === LOGISTICS_METHODS.PLATFORM.value
  const [isCharged, setIsCharged] = useState(
    () => start.logisticsMethods !== exit.logisticsMethods && costsMore(start.logisticsMethods),
  )

  const { start: rules, isForbidden } = useTimeRules({
    customerOrderId,
    projectAddress: projectAddr,
    noticeType: 'EXIT_NOTICE',
  })
  const remark = useTimeRemark(
    picked
      ? {
          exitSiteTime: `${picked}:00`,
          noticeTicketType: 'EXIT_NOTICE',
          addressModel: projectAddr,
          customerOrderId,
        }
      : undefined,
  )

  useFieldsConfig(form, {
    releaseTime: {
      ...(rules?.canStartDate && { afterDate: rules.canStartDate, defaultDate: rules.canStartDate }),
      renderLabel: rules?.canStartTime ? (
        <EarliestTime
          prompt={releaseHelp}
          text={`最早可${timeText(rules.canStartTime, 'HH:mm')}退场`}
          onPress={() => sheet.current?.show()}
        />
      ) : (
        releaseHelp
      ),
    },
    exitSiteTime: { ...(release && { defaultDate: release }), helpText: remark },
    logisticsMethods: {
      helpText: isCharged && (
        <Text style="text-12 text-warning">当前订单进场时客户自提，若退场非自提，可能需加收运费</Text>
      ),
    },
  })

  const readValues = () => form.current?.getFieldsValue()[0] ?? start
  const change = (changed: Partial<ExitValues>, _values: ExitValues, chosen: FormValues) => {
    const contact = chosenContact(contactsList, chosen, ['firstContactsName', 'firstContactsPhone'])
    if (contact) form.current?.setFieldsValue(contact)
    const { releaseTime, exitSiteTime, logisticsMethods } = changed
    if (releaseTime) {
      setRelease(releaseTime)
      form.current?.setFieldsValue({ exitSiteTime: releaseTime })
    }
    if (exitSiteTime && release && exitSiteTime < release) {
      Toast.show('计划离场时间不可早于计划退租时间')
      form.current?.setFieldsValue({ exitSiteTime: undefined })
    }
    if (releaseTime || exitSiteTime) setPicked(releaseTime ?? exitSiteTime)
    if (logisticsMethods) setIsCharged(costsMore(logisticsMethods))
    exit.kept?.keep(readValues())
  }

  const checkOpen = useOpenCheck()
  const { submit } = useSubmit(
    async () => {
      const request = exitRequest(exit, readValues())
      if (await isForbidden(request.releaseTime)) throw new Error() // the user has been told
      checkOpen()
      await Apis.performance.exit.create(request)
    },
    {
      validate: () => form.current?.validateFields(),
      success: '设备退场成功',
      onDone: () => leadOn(navigation, 2, '/order/sign-order-detail', { id: customerOrderId }),
    },
  )

  return (
    <Page>
      <Header />
      <ScrollArea ref={scroller} style="flex-1" contentContainerStyle="pb-12">
        <SectionTitle>退场信息</SectionTitle>
        <Text style="text-12 text-2 ph-12 pt-4">
          请提醒客户及时准备退场手续（放行条/报备等），并为设备装卸车预留20%以上电量
        </Text>
        <SchemaForm<ExitValues>
          ref={form}
          fields={fields}
          initialValues={start}
          scrollRef={scroller}
          onValuesChange={change}
        />
        <AddressCard
          addressInfo={{ detailedAddress: projectAddr?.detailedAddress, projectName, customerName }}
        >
          <Separator />
          <Title>退场设备</Title>
          {listOf(exit.applyDevices).map(({ customerSellItemId, customerSellItemName, count }, index) => (
            <View key={customerSellItemId ?? index} style="row items-start gap-8">
              <Text style="flex-1 text-14">{customerSellItemName}</Text>
              <Text style="text-14 text-warning">{`x${count ?? 0}`}</Text>
            </View>
          ))}
        </AddressCard>
      </ScrollArea>
      <LaunchFooter
        text={`已选${deviceNum}台设备`}
        count={deviceNum}
        action="提交"
        onPress={() => submit()}
      />
      <TimeRulesSheet ref={sheet} />
    </Page>
  )
}

/** Second step of taking machines off a site, or of exchanging them: when, to whom and how. */
export default function ExitPage({ navigation, route }: ScreenProps<'/performance/exit'>) {
  const exit = route.params ?? {}
  const key = contentOf([exit.customerOrderId, exit.applyDevices, exit.isChangeDevice])
  return <ExitForm key={key} exit={exit} navigation={navigation} />
}
