import { useEffect, useEffectEvent, useRef } from 'react'
import type { RefObject } from 'react'
import { RetryBanner } from '@/components/business/screen/RetryBanner'
import { Form } from '@/kit/form/Form'
import type { FormHandle } from '@/kit/form/types'
import { useRequest } from '@/kit/hooks/useRequest'
import { Apis } from '@/services/apis'
import type { ExcavatorExitDispatch, HeldId } from '@/services/apis/types'
import type { ScreenNavigation, ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { DispatchPage } from './DispatchPage'
import {
  addressConfigs,
  exitIndexes,
  exitStart,
  peopleOptions,
  sentExit,
  unloadersFor,
  valuesFor,
} from './exit'
import type { ExitValues } from './exit'
import { exitFields } from './exitFields'
import { lineIndexOf, withTyped } from './lines'
import { useDispatchSending } from './useDispatchSending'

type Props = { noticeId: HeldId; navigation: ScreenNavigation }
type FormProps = Props & {
  form: RefObject<FormHandle<ExitValues> | null>
  info: ExcavatorExitDispatch
  /** What the form held when the notice was loaded anew. */
  typed?: ExitValues
}

function ExitForm({ form, info, typed, noticeId, navigation }: FormProps) {
  const { state } = useStore()
  const initialValues = withTyped(exitStart(info), typed)
  const machines = String(initialValues.machineIds)
  const maintainers = useRequest(Apis.excavator.exit.getDeviceMaintainer, {
    query: { merchantId: state.userExtra?.merchantId },
  })
  const people = maintainers.data

  const offerPeople = useEffectEvent(() => {
    const values = form.current?.getValues()
    if (!people || !values) return
    const options = peopleOptions(people)
    form.current?.setConfigs(
      Object.fromEntries(exitIndexes(info).map((index) => [`unloadingContacts${index}`, { options }])),
    )
    form.current?.setValues(unloadersFor(info, values, options))
  })
  useEffect(() => offerPeople(), [people, machines])

  const { submit } = useDispatchSending(
    (values: ExitValues) => Apis.excavator.exit.submitDispatch(sentExit(info, values, people)),
    { kind: 'EXIT_NOTICE', noticeId, navigation },
  )

  return (
    <>
      {maintainers.phase === 'failed' ? (
        <RetryBanner retry={maintainers.refresh}>卸车联系人加载失败</RetryBanner>
      ) : null}
      <Form<ExitValues>
        key={machines}
        ref={form}
        fields={exitFields(info, initialValues)}
        initialValues={initialValues}
        onValuesChange={({ name, value }) => {
          const index = lineIndexOf(name, 'destinationType')
          if (index === undefined) return
          form.current?.setConfigs(addressConfigs(info, index, value))
          form.current?.setValues(valuesFor(info, index, value, people))
        }}
        onSubmit={({ values }) => submit(values)}
      />
    </>
  )
}

function Distribution(props: Props) {
  const { noticeId } = props
  const form = useRef<FormHandle<ExitValues>>(null)
  const load = async (query: { noticeId: HeldId }) => {
    const info = await Apis.excavator.exit.dispatchPre(query)
    return info && { info, typed: form.current?.getValues() }
  }
  const { data, phase, refresh } = useRequest(load, {
    query: { noticeId },
    reloadOn: ['success:exit-distribution'],
  })
  return (
    <DispatchPage title="离场调度" kind="EXIT_NOTICE" info={data?.info} phase={phase} retry={refresh}>
      {data ? <ExitForm {...props} {...data} form={form} /> : null}
    </DispatchPage>
  )
}

/** Where excavators go that leave a site, and on whose lorry. */
export default function DistributionExitFormExcavator({
  navigation,
  route,
}: ScreenProps<'/distribution/exit-form'>) {
  const { noticeId } = route.params ?? {}
  return <Distribution key={noticeId} noticeId={noticeId} navigation={navigation} />
}
