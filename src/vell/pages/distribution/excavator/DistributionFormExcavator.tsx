import { useEffect, useEffectEvent, useRef } from 'react'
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
import { addressOf, lineIndexOf } from './lines'
import { useDispatchSending } from './useDispatchSending'

type Props = { noticeId: HeldId; navigation: ScreenNavigation }
type FormProps<Info> = Props & { info: Info }

function EntryForm({ info, noticeId, navigation }: FormProps<ExcavatorEntryDispatch>) {
  const { state } = useStore()
  const form = useRef<FormHandle<EntryValues>>(null)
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
  useEffect(() => nameFirstContact(), [contacts])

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
      ref={form}
      fields={entryFields(info, noticeId)}
      initialValues={entryStart(info)}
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
  const { data, phase, refresh } = useRequest(Apis.excavator.enter.dispatchInfo, {
    query: { noticeId },
    reloadOn: ['success:enter-distribution'],
  })
  return (
    <DispatchPage title="进场调度" kind="ENTER_NOTICE" info={data} phase={phase} retry={refresh}>
      {data ? <EntryForm {...props} info={data} /> : null}
    </DispatchPage>
  )
}

/** Which excavators come to a site, from where and on whose lorry. */
export default function DistributionFormExcavator({ navigation, route }: ScreenProps<'/distribution/form'>) {
  const { noticeId } = route.params ?? {}
  return <Distribution key={noticeId} noticeId={noticeId} navigation={navigation} />
}
