import { useEffect, useEffectEvent, useRef } from 'react'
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
import { lineIndexOf } from './lines'
import { useDispatchSending } from './useDispatchSending'

type Props = { noticeId: HeldId; navigation: ScreenNavigation }
type FormProps<Info> = Props & { info: Info }

function ExitForm({ info, noticeId, navigation }: FormProps<ExcavatorExitDispatch>) {
  const { state } = useStore()
  const form = useRef<FormHandle<ExitValues>>(null)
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
  useEffect(() => offerPeople(), [people])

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
        ref={form}
        fields={exitFields(info)}
        initialValues={exitStart(info)}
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
  const { data, phase, refresh } = useRequest(Apis.excavator.exit.dispatchPre, {
    query: { noticeId },
    reloadOn: ['success:exit-distribution'],
  })
  return (
    <DispatchPage title="离场调度" kind="EXIT_NOTICE" info={data} phase={phase} retry={refresh}>
      {data ? <ExitForm {...props} info={data} /> : null}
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
