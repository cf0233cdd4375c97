import { useEffect, useEffectEvent, useRef } from 'react'
import type { RefObject } from 'react'
import { Form } from '@/kit/form/Form'
import type { FormHandle } from '@/kit/form/types'
import { useRequest } from '@/kit/hooks/useRequest'
import { Apis } from '@/services/apis'
import type { ExcavatorEntryDispatch, HeldId } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { ScreenNavigation, ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { DispatchPage } from './DispatchPage'
import { entryDevices, entryFields, entryStart, sentEntry, takenDevices } from './entry'
import type { EntryValues } from './entry'
import { addressOf, lineIndexOf, withTyped } from './lines'
import { useDispatchSending } from './useDispatchSending'

type Props = { noticeId: HeldId; navigation: ScreenNavigation }
type FormProps = Props & {
  form: RefObject<FormHandle<EntryValues> | null>
  info: ExcavatorEntryDispatch
  /** What the form held when the notice was loaded anew. */
  typed?: EntryValues
}

function EntryForm({ form, info, typed, noticeId, navigation }: FormProps) {
  const { state } = useStore()
  const initialValues = withTyped(entryStart(info), typed)
  const machines = String(initialValues.machineIds)
  const devices = entryDevices(info)
  const { data: contacts } = useRequest(Apis.excavator.enter.getLoadContacts, {
    query: { merchantId: state.userExtra?.merchantId },
  })

  const nameFirstContact = useEffectEvent(() => {
    const [first] = listOf(contacts)
    const values = form.current?.getValues()
    if (!first || !values) return
    const waiting = devices.flatMap((_, index) =>
      values[`loadingContacts${index}`] ? [] : [[`loadingContacts${index}`, first]],
    )
    form.current?.setValues(Object.fromEntries(waiting))
  })
  useEffect(() => nameFirstContact(), [contacts, machines])

  const { submit } = useDispatchSending(
    (values: EntryValues) =>
      Apis.excavator.enter.submitDispatch({ noticeId, dispatchDeviceList: sentEntry(info, values) }),
    { kind: 'ENTER_NOTICE', noticeId, navigation },
  )

  /** The chosen machine is no longer offered to the other lines, and is fetched from where it stands. */
  const takeDevice = (index: number, values: EntryValues) => {
    const hasSelected = takenDevices(values, devices.length)
    form.current?.setConfigs(
      Object.fromEntries(devices.map((_, line) => [`availableDevice${line}`, { hasSelected }])),
    )
    const address = addressOf(values[`availableDevice${index}`])
    if (!address) return
    const located: EntryValues = {}
    located[`loadingAddress${index}`] = address
    form.current?.setValues(located)
  }

  return (
    <Form<EntryValues>
      key={machines}
      ref={form}
      fields={entryFields(info, initialValues, noticeId)}
      initialValues={initialValues}
      onValuesChange={({ name, values }) => {
        const index = lineIndexOf(name, 'availableDevice')
        if (index !== undefined) takeDevice(index, values)
      }}
      onSubmit={({ values }) => submit(values)}
    />
  )
}

function Distribution(props: Props) {
  const { noticeId } = props
  const form = useRef<FormHandle<EntryValues>>(null)
  const load = async (query: { noticeId: HeldId }) => {
    const info = await Apis.excavator.enter.dispatchInfo(query)
    return info && { info, typed: form.current?.getValues() }
  }
  const { data, phase, refresh } = useRequest(load, {
    query: { noticeId },
    reloadOn: ['success:enter-distribution'],
  })
  return (
    <DispatchPage title="进场调度" kind="ENTER_NOTICE" info={data?.info} phase={phase} retry={refresh}>
      {data ? <EntryForm {...props} {...data} form={form} /> : null}
    </DispatchPage>
  )
}

/** Which excavators come to a site, from where and on whose lorry. */
export default function DistributionFormExcavator({ navigation, route }: ScreenProps<'/distribution/form'>) {
  const { noticeId } = route.params ?? {}
  return <Distribution key={noticeId} noticeId={noticeId} navigation={navigation} />
}
