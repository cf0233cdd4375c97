/*
 * Collects delivery day, contact, transport and freight for an excavator entry and creates it on
 * the server. The route parameters supply the machines and the first values; the form holds the
 * input, and only what the user has changed is kept for a later mount. When the screen is looked
 * at again, a proposed day that nobody altered is brought up to date. After a successful creation
 * the reply's notice id is used to show the launched entry.
 */
import { useRef, useState } from 'react'
import '@/components/business/fieldTypes/fieldTypes'
import { EnterExitTopSteps } from '@/components/business/notice/EnterExitTopSteps'
import { ExcavatorLine } from '@/components/business/notice/ExcavatorLine'
import { noticeKinds } from '@/components/business/notice/noticeKinds'
import { SchemaForm } from '@/kit/form/SchemaForm'
import type { FieldDescriptor, FormValues, SchemaFormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useLook } from '@/kit/hooks/useFocus'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import type { ScrollAreaHandle } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Apis } from '@/services/apis'
import { LOGISTICS_METHODS_EXCAVATOR } from '@/services/constants'
import { contentOf } from '@/services/contentOf'
import { listOf } from '@/services/listOf'
import type { ScreenNavigation, ScreenProps } from '@/services/routes'
import { chosenContact, contactFields } from '../contacts'
import { machinesIn } from '../counts'
import { showLaunched } from '../excavator'
import { freightField, methodField, remarkField } from '../launchFields'
import { ExcavatorSummary } from '../parts/ExcavatorSummary'
import { LaunchFooter } from '../parts/LaunchFooter'
import { SectionTitle } from '../parts/SectionTitle'
import { excavatorRequest, excavatorStart, firstDay } from './linesExcavator'
import type { ExcavatorEntry, ExcavatorEntryValues } from './linesExcavator'

/**
 * The contact names must stay the same as those given to chosenContact in change(), or a picked
 * contact would be written to other fields than the ones shown.
 */
const fieldsFor = ({ contactsList, kept }: ExcavatorEntry): FieldDescriptor<ExcavatorEntryValues>[] => [
  { type: 'group', name: 'site' },
  {
    name: 'deliveryDate',
    label: '预计交付日期',
    renderLabel: (
      <Text style="text-14">
        预计交付日期<Text style="text-2">(按此日期启动计费)</Text>
      </Text>
    ),
    type: 'pickerDateTime',
    format: 'YYYY-MM-DD',
    required: true,
    afterDate: '2020-01-01',
  },
  ...contactFields({
    names: ['contactName', 'contactPhone'],
    label: '现场联系人',
    contacts: contactsList,
    kept,
    triggerLength: 1,
    mostLetters: 10,
  }),
  { type: 'group', name: 'freight' },
  methodField,
  {
    ...freightField,
    // Hidden for self pickup only, so the field also shows while no method is set. Whether an
    // amount is charged is decided apart from this, in excavatorRequest.
    visible: ({ logisticsMethod }) => logisticsMethod !== LOGISTICS_METHODS_EXCAVATOR.SELF_PICKUP.value,
  },
  remarkField,
]

function EntryForm({ entry, navigation }: { entry: ExcavatorEntry; navigation: ScreenNavigation }) {
  const { customerOrderId, contactsList, sourceRoute } = entry
  // Lines and count follow the entry on each render, unlike the start values and fields below,
  // which are fixed at mount.
  const lines = listOf(entry.devices)
  const count = machinesIn(lines)
  const form = useRef<SchemaFormHandle<ExcavatorEntryValues>>(null)
  const scroller = useRef<ScrollAreaHandle>(null)
  const [start] = useState(() => excavatorStart(entry))
  const [fields] = useState(() => fieldsFor(entry))

  // Falls back to the start values while the form's ref is still null.
  const readValues = () => form.current?.getFieldsValue()[0] ?? start
  // The form may have been left open overnight: it bills from the day that stands there.
  const proposed = useRef(firstDay(lines))
  // Say the 5th was proposed and the form still has it: on the 6th firstDay gives the 6th, and the
  // form follows. Had the user chosen the 9th, it would differ from the proposal and stay.
  useLook(() => {
    // Has to be compared before the next line overwrites the proposal; afterwards an untouched old
    // day would look like the user's own choice.
    const isProposed = readValues().deliveryDate === proposed.current
    proposed.current = firstDay(lines)
    // Picking the proposed day by hand counts as untouched too, as only the values are compared.
    if (isProposed) form.current?.setFieldsValue({ deliveryDate: proposed.current })
  })
  const change = (changed: ExcavatorEntryValues, _values: object, data: FormValues) => {
    const contact = chosenContact(contactsList, data, ['contactName', 'contactPhone'])
    if (contact) form.current?.setFieldsValue(contact)
    // Merges just the changed members into what was kept, with the picked contact last so that it
    // wins. Untouched fields stay out, and excavatorStart goes on taking them from the entry;
    // keeping the whole form would freeze an old proposed day.
    entry.kept?.keep({ ...entry.kept.read(), ...changed, ...contact })
  }

  // The request is built inside the callback, so it takes the form's values at sending and not
  // those of the last render.
  const { submit } = useSubmit(() => Apis.excavator.enter.create(excavatorRequest(entry, readValues())), {
    validate: () => form.current?.validateFields(),
    success: '提交成功',
    events: ['refresh:order-list'],
    // The void drops the promise, so the submit hook is not given the navigation to wait for. An
    // empty reply passes an undefined notice id on.
    onDone: (reply) =>
      void showLaunched({
        page: '/enter/detail',
        noticeId: reply?.noticeTicketId,
        customerOrderId,
        sourceRoute,
        navigation,
      }),
  })

  return (
    <Page>
      <Header />
      <EnterExitTopSteps datas={noticeKinds.ENTER_NOTICE.steps} />
      <ScrollArea ref={scroller} style="flex-1" contentContainerStyle="pb-12">
        <SectionTitle>进场信息</SectionTitle>
        <SchemaForm<ExcavatorEntryValues>
          ref={form}
          fields={fields}
          initialValues={start}
          scrollRef={scroller}
          onValuesChange={change}
        />
        <ExcavatorSummary launch={entry} title="进场设备">
          {lines.map(({ skuName, count, leasingDays, tags, appurtenance }, index) => (
            <ExcavatorLine
              key={index}
              title={skuName || '-'}
              aside={`${count ?? 0}台×${leasingDays ?? 0}天`}
              tags={tags}
              appurtenance={appurtenance}
            />
          ))}
        </ExcavatorSummary>
      </ScrollArea>
      <LaunchFooter text={`已选 ${count} 台设备`} count={count} action="提交" onPress={() => submit()} />
    </Page>
  )
}

/** Second step of bringing an excavator merchant's machines onto a site: when, to whom and at what freight. */
export default function EnterCreateExcavator({ navigation, route }: ScreenProps<'/performance/enter'>) {
  // The key covers the lines' whole content, not just ids and counts, so any change to a machine
  // line starts the form anew. Opened without parameters, the screen works on an empty entry.
  const entry = route.params ?? {}
  return (
    <EntryForm
      key={contentOf([entry.customerOrderId, entry.devices])}
      entry={entry}
      navigation={navigation}
    />
  )
}
