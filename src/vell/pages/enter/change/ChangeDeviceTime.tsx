import { useState } from 'react'
import '@/components/business/fieldTypes/fieldTypes'
import { kindOf } from '@/components/business/notice/noticeKinds'
import { Form } from '@/kit/form/Form'
import type { FormField } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Page } from '@/kit/Page'
import { Apis } from '@/services/apis'
import { dateUtil } from '@/services/dates'
import type { ParamsOf, ScreenNavigation, ScreenProps } from '@/services/routes'

type Values = { oldLeaseTime?: string | null; leaseTime?: string }

const fieldsFor = (word: string): FormField<Values>[] => [
  { type: 'group' },
  { name: 'oldLeaseTime', label: `原${word}时间`, required: true, disabled: true },
  {
    name: 'leaseTime',
    label: `新${word}时间`,
    type: 'date',
    mode: 'minute',
    format: 'YYYY-MM-DD HH:mm',
    required: true,
    placeholder: '请选择',
    defaultDate: dateUtil.nowAsHalfHour(),
    afterDate: '2020-01-01 00:00:00',
    beforeDate: '2077-12-31 23:59:59',
  },
]

type Props = Partial<ParamsOf<'/enter/change-device-time'>> & { navigation: ScreenNavigation }

function LeaseTime({ noticeId, noticeType, leaseTime: given, deliveryTicketId, navigation }: Props) {
  const isExit = kindOf(noticeType) === 'EXIT_NOTICE'
  const word = isExit ? '退租' : '起租'
  const [fields] = useState(() => fieldsFor(word))
  const { submit } = useSubmit(
    ({ leaseTime }: Values) =>
      Apis.enter.notice.updateLeaseTime({
        deliveryTicketId,
        fulfillmentType: isExit ? 'EXIT' : 'ENTER',
        leaseTime: `${leaseTime}:00`,
        noticeTicketId: noticeId,
      }),
    {
      success: '修改成功',
      events: ['ENTER_NOTICE_DETAIL_REFRESH'],
      onDone: () => navigation.goBack(),
    },
  )
  return (
    <Page>
      <Header title={`修改设备${word}时间`} />
      <Form<Values>
        fields={fields}
        // The delivery may have no time yet: this form then sets the first one.
        initialValues={{ oldLeaseTime: given || '-' }}
        onSubmit={({ values }) => submit(values)}
      />
    </Page>
  )
}

/** Changes when the lease of one delivery's machines began, or ended. */
export default function ChangeDeviceTime({ navigation, route }: ScreenProps<'/enter/change-device-time'>) {
  return <LeaseTime key={route.params?.deliveryTicketId} {...route.params} navigation={navigation} />
}
