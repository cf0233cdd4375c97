import { useEffect, useEffectEvent, useRef } from 'react'
import '@/components/business/fieldTypes/fieldTypes'
import '@/components/business/fieldTypes/formItems'
import { useStorageScope } from '@/components/business/machine/useStorageScope'
import { Button } from '@/kit/Button'
import { Form } from '@/kit/form/Form'
import type { FormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { Apis } from '@/services/apis'
import { numberOf } from '@/services/numberOf'
import { ownDraft } from '@/services/ownDraft'
import type { ScreenNavigation, ScreenProps } from '@/services/routes'
import { emptyTransfer, pickerConfigs, transferFields, transferRecord } from './transfer'
import type { TransferValues } from './transfer'

const draft = ownDraft<TransferValues>('deviceTransferForm')

const loadStart = async () => ({ ...emptyTransfer, ...(await draft.read()) })

type FormProps = { start: TransferValues; navigation: ScreenNavigation }

function TransferForm({ start, navigation }: FormProps) {
  const scope = useStorageScope()
  const form = useRef<FormHandle<TransferValues>>(null)
  const isSent = useRef(false)
  const limit = useRequest(Apis.deviceTransfer.getDistance, { isQuiet: true })
  const distanceLimit = numberOf(limit.data) || undefined

  const tellPickers = (values: TransferValues | undefined) => {
    if (values) form.current?.setConfigs(pickerConfigs(values, distanceLimit))
  }
  const onLimit = useEffectEvent(() => tellPickers(form.current?.getValues()))
  useEffect(() => onLimit(), [distanceLimit])

  const add = (values: TransferValues) => Apis.deviceTransfer.add({ ...transferRecord(values), ...scope })
  const { submit } = useSubmit(add, {
    success: '创建成功',
    onDone() {
      isSent.current = true
      void draft.change(() => undefined)
      navigation.goBack()
    },
  })

  return (
    <Form<TransferValues>
      ref={form}
      fields={transferFields}
      initialValues={start}
      onValuesChange={({ name, values }) => {
        // Saved with every change, since the phone may run out of power.
        if (!isSent.current) void draft.change(() => values)
        if (name !== 'transferOutAddress' && name !== 'transferInAddress') return
        tellPickers(values)
        if (!distanceLimit) void limit.refresh()
      }}
      onSubmit={({ values }) => submit(values)}
    />
  )
}

/** Moves machines from one of the merchant's places to another. */
export default function DeviceTransferForm({ navigation }: ScreenProps<'/device-transfer/form'>) {
  const { data: start, phase, refresh } = useRequest(loadStart)
  return (
    <Page>
      <Header
        Right={
          <Button type="flat" onPress={() => navigation.push('/device-transfer/list')}>
            历史记录
          </Button>
        }
      />
      {start ? (
        <TransferForm start={start} navigation={navigation} />
      ) : (
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      )}
    </Page>
  )
}
