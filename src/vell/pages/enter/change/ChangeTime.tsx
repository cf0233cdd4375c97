import dayjs from 'dayjs'
import { useEffect, useRef, useState } from 'react'
import '@/components/business/fieldTypes/fieldTypes'
import { useOpenCheck } from '@/components/business/hooks/useOpenCheck'
import { EarliestTime } from '@/components/business/notice/EarliestTime'
import { kindOf, noticeKinds } from '@/components/business/notice/noticeKinds'
import { TimeRulesSheet } from '@/components/business/notice/TimeRulesSheet'
import { useTimeRemark } from '@/components/business/notice/useTimeRemark'
import { useTimeRules } from '@/components/business/notice/useTimeRules'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Footer } from '@/kit/Footer'
import { SchemaForm } from '@/kit/form/SchemaForm'
import type { SchemaFormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useSubmit } from '@/kit/hooks/useSubmit'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Apis } from '@/services/apis'
import type { NoticeTicket } from '@/services/apis/types'
import { dateUtil, minuteText } from '@/services/dates'
import { eventEmitter } from '@/services/events'
import type { ScreenNavigation, ScreenProps } from '@/services/routes'
import { fieldsFor, timeFields } from './fields'
import { changeOf, checkedTimes, complaintOf } from './times'
import type { Times } from './times'

type Props = { notice: NoticeTicket; navigation: ScreenNavigation }

function NoticeTimes({ notice, navigation }: Props) {
  const { noticeId, noticeType, customerOrderId } = notice
  const kind = kindOf(noticeType)
  const isExit = kind === 'EXIT_NOTICE'
  const { word } = noticeKinds[kind]
  const field = timeFields[kind]

  const form = useRef<SchemaFormHandle<Times>>(null)
  const sheet = useRef<ModalHandle>(null)
  const [fields] = useState(() => fieldsFor(kind, dateUtil.nowAsHalfHour()))
  const { start: rules, isForbidden } = useTimeRules(notice)
  const [picked, setPicked] = useState<Times>()
  const remark = useTimeRemark(
    picked && {
      ...checkedTimes(picked),
      noticeTicketId: noticeId,
      noticeTicketType: kind,
      customerOrderId,
    },
  )

  useEffect(() => {
    const { canStartDate, canStartTime } = rules ?? {}
    if (!canStartDate) return
    form.current?.setFieldsConfig({
      [field.name]: {
        afterDate: canStartDate,
        defaultDate: canStartDate,
        renderLabel: (
          <EarliestTime
            prompt={field.prompt}
            text={`最早可${dayjs(canStartTime).format('HH:mm')}${word}`}
            onPress={() => sheet.current?.show()}
          />
        ),
      },
    })
  }, [rules, field, word])
  useEffect(() => form.current?.setFieldsConfig({ [field.remarked]: { helpText: remark } }), [field, remark])

  const pick = (changed: Times) => {
    const { enterSiteTime, releaseTime, exitSiteTime } = changed
    if (enterSiteTime) form.current?.setFieldsConfig({ enterSiteTime: { defaultDate: enterSiteTime } })
    if (exitSiteTime) form.current?.setFieldsConfig({ exitSiteTime: { defaultDate: exitSiteTime } })
    if (releaseTime) {
      form.current?.setFieldsValue({ exitSiteTime: releaseTime })
      form.current?.setFieldsConfig({
        releaseTime: { defaultDate: releaseTime },
        exitSiteTime: { defaultDate: releaseTime, afterDate: releaseTime },
      })
    }
    setPicked(changed)
  }

  const readTimes = () => form.current?.getFieldsValue()[0] ?? {}
  const checkOpen = useOpenCheck()
  const { submit } = useSubmit(
    async () => {
      const change = changeOf(notice, readTimes())
      const preSiteTime = change.releaseTime ?? change.enterSiteTime ?? undefined
      if (await isForbidden(preSiteTime)) throw new Error() // the user has been told
      checkOpen()
      await Apis.performance.enter.modify({ noticeTicketId: noticeId, ...change })
    },
    {
      async validate() {
        await form.current?.validateFields()
        return complaintOf(notice, readTimes())
      },
      success: '修改成功',
      events: ['ENTER_NOTICE_DETAIL_REFRESH'],
      renew: () => eventEmitter.emit('refresh:list:order', { page: 'enter' }),
      onDone: () => navigation.goBack(),
    },
  )

  return (
    <Page>
      <Header title={`修改${word}时间`} />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <Card style="gap-4">
          <Text style="text-14 text-2">{isExit ? '原计划退租时间' : '原进场时间'}</Text>
          <Text style="text-16 text-500">
            {minuteText(isExit ? notice.releaseTime : notice.estimatedEnterTime)}
          </Text>
        </Card>
        <SchemaForm<Times> ref={form} fields={fields} onValuesChange={pick} />
      </ScrollArea>
      <Footer>
        <Button size="xxl" onPress={() => submit()}>
          提交
        </Button>
      </Footer>
      <TimeRulesSheet ref={sheet} />
    </Page>
  )
}

/** Puts an entry or exit off, or brings it forward, as far as the merchant's rules allow. */
export default function ChangeTime({ navigation, route }: ScreenProps<'/enter/change-time'>) {
  const notice = route.params ?? {}
  return <NoticeTimes key={notice.noticeId} notice={notice} navigation={navigation} />
}
