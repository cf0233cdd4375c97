/*
 * Lets the user settle time, receiver, transport and freight for an entry whose machines and site
 * arrive in the route parameters, then sends it. The field values live in the form and are read
 * through its ref; React state mirrors just the time and the method, because the remark and
 * freight hooks need them on render. Changes are written back to the kept entry, from which a
 * later mount starts. Sending gets its validation, request and time check as callbacks, and
 * success leads on to the order's detail page.
 */
import { useRef, useState } from 'react'
import { DeviceTags } from '@/components/business/machine/DeviceTags'
import { EarliestTime } from '@/components/business/notice/EarliestTime'
import { TimeRulesSheet } from '@/components/business/notice/TimeRulesSheet'
import { useTimeRules } from '@/components/business/notice/useTimeRules'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { SchemaForm } from '@/kit/form/SchemaForm'
import type { FormValues, SchemaFormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import type { ScrollAreaHandle } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { EnterApplyDevice } from '@/services/apis/types'
import { leadOn } from '@/services/context'
import { timeText } from '@/services/dates'
import { listOf } from '@/services/listOf'
import type { ScreenNavigation, ScreenProps } from '@/services/routes'
import { chosenContact } from '../contacts'
import { AddressCard } from '../parts/AddressCard'
import { SectionTitle } from '../parts/SectionTitle'
import { useFieldsConfig } from '../parts/useFieldsConfig'
import { useTimeRemark } from '@/components/business/notice/useTimeRemark'
import { LineName } from './CheckDevicesCard'
import { loadOf, requestOf, startOf } from './entry'
import type { Entry, EntryValues } from './entry'
import { entryFields } from './entryFields'
import { useEntryFreight } from './useEntryFreight'
import { useEntrySending } from './useEntrySending'

function EntryForm({ entry, navigation }: { entry: Entry; navigation: ScreenNavigation }) {
  const { customerOrderId, projectAddr, projectName, customerName, contactsList } = entry
  const form = useRef<SchemaFormHandle<EntryValues>>(null)
  const scroller = useRef<ScrollAreaHandle>(null)
  const sheet = useRef<ModalHandle>(null)
  // Worked out once per mount: startOf reads the kept entry, which change() rewrites, so a fresh
  // call on each render would let the initial values drift along with the input.
  const [start] = useState(() => startOf(entry))
  const [fields] = useState(() => entryFields(entry))
  // Begins with all start values, but later updates store just time and method. So isKept below
  // can be true only for a freight carried over from before, and turns false once a time or
  // another method is chosen.
  const [chosen, setChosen] = useState(start)
  const { preEntryTime: time, logisticsMethods: method } = chosen

  const {
    start: hours,
    merchant,
    reload,
    isForbidden,
  } = useTimeRules({ customerOrderId, projectAddress: projectAddr, noticeType: 'ENTER_NOTICE' })
  // Until the rules have arrived hours is undefined, and so are both limits; the label and the
  // date bounds below then stay out.
  const { canStartTime, canStartDate } = hours ?? {}
  // The form's time ends at the minute, so seconds are appended: 09:30 becomes 09:30:00. Without a
  // time the hook gets undefined in place of a query.
  const remark = useTimeRemark(
    time
      ? {
          enterSiteTime: `${time}:00`,
          noticeTicketType: 'ENTER_NOTICE',
          addressModel: projectAddr,
          customerOrderId,
        }
      : undefined,
  )
  const { settings: freight, askAgreed } = useEntryFreight({
    entry,
    form,
    method,
    time,
    earliest: canStartTime,
    isKept: Boolean(chosen.logisticsAmount),
    merchant,
  })

  // The spread adds the two date keys only when canStartDate is known, so no undefined bounds are
  // handed over in the meantime.
  useFieldsConfig(form, {
    preEntryTime: {
      ...(canStartDate && { afterDate: canStartDate, defaultDate: canStartDate }),
      renderLabel: canStartTime && (
        <EarliestTime
          prompt="预期进场时间"
          text={`最早可${timeText(canStartTime, 'HH:mm')}进场`}
          onPress={() => sheet.current?.show()}
        />
      ),
      helpText: remark,
    },
    logisticsAmount: freight,
  })

  const readValues = () => form.current?.getFieldsValue()[0] ?? start
  // The order counts: the picked contact and a cleared freight go into the form first, and keep()
  // comes last because it reads the form back rather than using the changed values.
  const change = (changed: Partial<EntryValues>, _values: EntryValues, data: FormValues) => {
    const contact = chosenContact(contactsList, data, ['firstContactsName', 'firstContactsPhone'])
    if (contact) form.current?.setFieldsValue(contact)
    const { preEntryTime, logisticsMethods } = changed
    if (preEntryTime) setChosen({ preEntryTime, logisticsMethods: method })
    // The amount was for the former method, so it is cleared. Choosing the same method again skips
    // this block, but still asks for the agreed freight and reloads the rules below.
    if (logisticsMethods && logisticsMethods !== method) {
      form.current?.setFieldsValue({ logisticsAmount: undefined })
      setChosen({ preEntryTime: time, logisticsMethods })
    }
    if (logisticsMethods) {
      askAgreed()
      // Loads the merchant's rules anew; after a failure the old ones go on to hold.
      reload().catch(() => undefined)
    }
    // The load is stored beside the values so that startOf can drop the amount when the machines
    // or the site differ next time.
    entry.kept?.keep({ ...readValues(), load: loadOf(entry) })
  }

  const submit = useEntrySending({
    validate: () => form.current?.validateFields(),
    read: () => requestOf(entry, readValues()),
    isForbidden: ({ preEntryTime }) => isForbidden(preEntryTime),
    onDone: () => leadOn(navigation, 2, '/order/sign-order-detail', { id: customerOrderId }),
  })

  return (
    <Page>
      <Header />
      <ScrollArea ref={scroller} style="flex-1" contentContainerStyle="pb-12">
        <SectionTitle>进场信息</SectionTitle>
        <Text style="text-12 text-2 ph-12 pt-4">请提醒客户及时准备进场手续（放行条/报备等）</Text>
        <SchemaForm<EntryValues>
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
          <Title>设备进场</Title>
          {listOf(entry.devices).map((line, index) => (
            <EntryLine key={line.customerOrderDeviceId ?? index} line={line} />
          ))}
        </AddressCard>
      </ScrollArea>
      <Footer>
        <Button size="xxl" onPress={submit}>
          提交
        </Button>
      </Footer>
      <TimeRulesSheet ref={sheet} />
    </Page>
  )
}

/**
 * Null counts and days show as 0; 3 machines for 2.5 days give "3台×2.5天". A refit is tagged with
 * the line's machine count, since it applies to all of them: "×3" here. LineName gets an empty tag
 * list in place of the line's own.
 */
function EntryLine({ line }: { line: EnterApplyDevice }) {
  const { num, leasingDays, remarks, refitStoppers } = line
  return (
    <View style="gap-8">
      <View style="row items-start gap-8">
        <View style="flex-1">
          <LineName line={{ ...line, tags: [] }} />
        </View>
        <Text style="text-14 text-warning">{`${num ?? 0}台×${leasingDays ?? 0}天`}</Text>
      </View>
      {remarks ? (
        <Tile>
          <Text style="text-12 text-2">{remarks}</Text>
        </Tile>
      ) : null}
      <DeviceTags
        size="sm"
        data={listOf(refitStoppers).map(({ refitItemFullName }) => `${refitItemFullName ?? ''} ×${num ?? 0}`)}
      />
    </View>
  )
}

/** Second step of bringing a lease order's machines onto their site: when, to whom and at what freight. */
export default function EnterCreate({ navigation, route }: ScreenProps<'/performance/enter'>) {
  const entry = route.params ?? {}
  // Another order, site, line or machine count changes the key and mounts a new form. Without it
  // the start values and fields, fixed at mount, would still belong to the previous entry.
  return <EntryForm key={`${entry.customerOrderId} ${loadOf(entry)}`} entry={entry} navigation={navigation} />
}
