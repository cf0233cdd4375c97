import { useRef } from 'react'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { phoneRule, schemaPhone } from '@/kit/form/phoneFields'
import { SchemaForm } from '@/kit/form/SchemaForm'
import type { BareValue, FieldDescriptor, SchemaFormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { DeliveryParty } from '@/services/apis/types'
import { constants } from '@/services/constants'
import { showFailure } from '@/services/overlays'
import type { ScreenProps } from '@/services/routes'

const { businessGroup, businessType } = constants.common

const askParties = () =>
  Apis.enter
    .getMerchantDeliverList({ bizGroup: businessGroup.RENTALS, bizType: businessType.FRANCHISING })
    .catch((error): DeliveryParty[] => {
      showFailure(error)
      return []
    })

const suggesting = { type: 'inputAutocomplete', titleKey: 'logisticsName', triggerLength: 0 } as const

const fields: FieldDescriptor<DeliveryParty>[] = [
  { type: 'group', name: 'party' },
  {
    ...suggesting,
    name: 'logisticsName',
    label: '配送方',
    maxLength: 50,
    request: askParties,
  },
  {
    ...suggesting,
    name: 'logisticsPhone',
    label: '配送方电话',
    ...schemaPhone,
    request: askParties,
    rules: [(phone: BareValue) => !phone || phoneRule(phone)],
  },
  { type: 'group', name: 'party' },
]

/** Who brings the machines of an entry, when the merchant sees to it himself. */
export default function LogisticsForm({ navigation, route }: ScreenProps<'/logistics/form'>) {
  const { noticeTicketId, defaultValues } = route.params ?? {}
  const form = useRef<SchemaFormHandle<DeliveryParty>>(null)

  const send = () => {
    const [values] = form.current?.getFieldsValue() ?? [{}]
    return Apis.enter.updateMerchantDeliver({ ...values, noticeTicketId })
  }
  const { submit } = useSubmit(send, {
    validate: () => form.current?.validateFields(),
    events: ['ENTER_NOTICE_DETAIL_REFRESH'],
    onDone: () => navigation.goBack(),
  })

  /** A suggested person fills in name and phone; typing changes only its own field. */
  const complete = (chosen: Record<string, unknown>) => {
    const party = Object.values(chosen)[0] as DeliveryParty | null | undefined
    if (!party) return
    const { logisticsName = '', logisticsPhone = '' } = party
    form.current?.setFieldsValue({ logisticsName, logisticsPhone })
  }

  return (
    <Page>
      <Header />
      <ScrollArea style="flex-1">
        <SchemaForm<DeliveryParty>
          ref={form}
          fields={fields}
          initialValues={defaultValues}
          onValuesChange={(_changed, _values, chosen) => complete(chosen)}
        />
      </ScrollArea>
      <Footer>
        <Button size="xxl" onPress={() => submit()}>
          保存提交
        </Button>
      </Footer>
    </Page>
  )
}
