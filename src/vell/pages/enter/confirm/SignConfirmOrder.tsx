import { useRef, useState } from 'react'
import { useCustomer } from '@/components/business/customer/useCustomer'
import '@/components/business/fieldTypes/fieldTypes'
import { useOpenCheck } from '@/components/business/hooks/useOpenCheck'
import { kindOf, noticeKinds } from '@/components/business/notice/noticeKinds'
import { shareCustomerCard } from '@/components/business/hooks/customerCard'
import { Form } from '@/kit/form/Form'
import type { FormChange, FormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Page } from '@/kit/Page'
import { Text } from '@/kit/Text'
import { Apis } from '@/services/apis'
import type { HeldId, NoticePerson } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { Loading } from '@/services/overlays'
import type { ParamsOf, ScreenNavigation, ScreenProps } from '@/services/routes'
import { BY_LINK, BY_SMS, ONLINE, signFields, submitTextOf, timeIn } from './signFields'
import type { Signing } from './signFields'
import { TemplateLinks } from './TemplateLinks'

type Props = Partial<ParamsOf<'/enter/sign-confirm-order'>> & { navigation: ScreenNavigation }

const messages = { saved: '修改成功', sent: '发送成功', shared: undefined }

/** Loads who may sign, once for the screen and its field together. After a failure the next call asks again. */
function createPeople(noticeTicketId: HeldId) {
  let answer: Promise<NoticePerson[]> | undefined
  return () => {
    answer ??= Apis.enter.getOrderAuthorizers({ noticeTicketId }).then(
      (reply) => listOf(reply?.partyBAuthorizers),
      (error: unknown) => {
        answer = undefined
        throw error
      },
    )
    return answer
  }
}

function Signature(props: Props) {
  const { noticeId, noticeType, deliveryTicketId, merchantCustomerId, navigation } = props
  const canUpdateLeaseTime = props.canUpdateLeaseTime === true
  const isExit = kindOf(noticeType) === 'EXIT_NOTICE'
  const { word } = noticeKinds[kindOf(noticeType)]
  const delivery = { deliveryTicketId, fulfillmentType: isExit ? 'EXIT' : 'ENTER', noticeTicketId: noticeId }

  const form = useRef<FormHandle<Signing>>(null)
  const { customerValidate } = useCustomer()
  const checkOpen = useOpenCheck()
  const [submitText, setSubmitText] = useState(submitTextOf({}))
  const [leaseTime] = useState(() => timeIn(props.defaultLeaseTime))
  const savedTime = useRef(leaseTime)
  const [loadPeople] = useState(() => createPeople(noticeId))
  const [fields] = useState(() =>
    signFields({
      isExit,
      hasLeaseTime: leaseTime !== undefined,
      canUpdateLeaseTime,
      templates: <TemplateLinks noticeId={noticeId} word={word} />,
      loadPeople,
    }),
  )

  async function chooseOnlyPerson() {
    const [person, ...others] = await loadPeople()
    if (person?.phoneNo && !others.length) form.current?.setValues({ authorizer: person.phoneNo })
  }

  /**
   * Online signatures are bought in advance: says when none are left. A way that was chosen meanwhile is to be chosen
   * again then, or its own help would stand there.
   */
  async function remindOfQuota() {
    const reminder = await Apis.leagueOrder.getQuotaReminderInfo()
    const { confirmType, confirmWay } = form.current?.getValues() ?? {}
    const text = reminder?.toastFlag ? reminder.toastContent : undefined
    if (confirmType !== ONLINE || (confirmWay !== undefined && !text)) return
    form.current?.setValues({ confirmWay: undefined })
    form.current?.setConfigs({
      confirmWay: { helpText: text && <Text style="text-12 text-danger">{text}</Text> },
    })
    setSubmitText(submitTextOf({ confirmType }))
  }

  const load = () => {
    const release = Loading.hold({ delay: 500 })
    return Promise.all([chooseOnlyPerson(), remindOfQuota()]).finally(release)
  }

  async function follow({ name, value, values }: FormChange<Signing>) {
    setSubmitText(submitTextOf(values))
    if (name === 'confirmType' && value === ONLINE) await remindOfQuota()
    if (name !== 'confirmWay') return
    form.current?.setConfigs({
      confirmWay: {
        helpText: value === BY_LINK ? '分享小程序链接给现场授权人，现场授权人在小程序确认签署' : undefined,
      },
    })
    if (value === BY_SMS) await chooseOnlyPerson()
  }

  async function saveLeaseTime(time?: string) {
    if (!canUpdateLeaseTime || !time || time === savedTime.current) return
    await Apis.enter.notice.updateLeaseTime({ ...delivery, leaseTime: time })
    savedTime.current = time
  }

  const { submit } = useSubmit(
    async (values: Signing) => {
      await saveLeaseTime(values.leaseTime)
      checkOpen()
      if (values.confirmType !== ONLINE) {
        await Apis.enter.notice.signConfirmOrder({ ...delivery, ...values })
        return 'saved'
      }
      if (merchantCustomerId) {
        const customer = await Apis.customer.get({ id: merchantCustomerId })
        checkOpen()
        // The user has been asked to complete the customer.
        if (!customerValidate(customer, '无法发起线上签约')) throw new Error()
      }
      if (values.confirmWay === BY_LINK) return 'shared'
      await Apis.common.sendConfirmSms({ noticeTicketId: noticeId, phoneNo: values.authorizer })
      return 'sent'
    },
    {
      success: (way) => messages[way],
      events: ['ENTER_NOTICE_DETAIL_REFRESH', 'refresh:order-list', 'refresh:delivery-detail'],
      onDone(way) {
        if (way === 'shared' && navigation.isFocused()) {
          const page = isExit ? 'action=exit-detail&exitId' : 'action=enter-detail&enterId'
          shareCustomerCard(`您有一个${word}单待确认`, `/pages/jump/jump?${page}=${noticeId}`)
        }
        if (way === 'saved') navigation.goBack()
      },
    },
  )

  return (
    <Page>
      <Header title={`签署${word}单`} />
      <Form<Signing>
        ref={form}
        fields={fields}
        initialValues={{ confirmType: ONLINE, leaseTime }}
        submitText={submitText}
        onLoad={load}
        onValuesChange={follow}
        onSubmit={({ values }) => submit(values)}
      />
    </Page>
  )
}

/** Settles how the customer signs that one delivery's machines came or left. */
export default function SignConfirmOrder({ navigation, route }: ScreenProps<'/enter/sign-confirm-order'>) {
  const { noticeId, deliveryTicketId } = route.params ?? {}
  return <Signature key={`${noticeId} ${deliveryTicketId}`} {...route.params} navigation={navigation} />
}
