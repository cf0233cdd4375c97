import type { ReactNode } from 'react'
import { Card } from '@/kit/Card'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import type { Phase } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import type { ExcavatorEnterNotice } from '@/services/apis/types'
import { FooterButtonBar } from '../screen/FooterButtonBar'
import { waitingPage } from '../screen/waitingPage'
import { EnterExitTopSteps } from './EnterExitTopSteps'
import { NoticeFiles } from './NoticeFiles'
import { noticeKinds } from './noticeKinds'
import type { NoticeKind } from './noticeKinds'
import { stepOf, stepsOf } from './noticeSteps'
import { useEnterExitButtons } from './useEnterExitButtons'

type Noted = Pick<
  ExcavatorEnterNotice,
  'noticeId' | 'processCode' | 'remark' | 'confirmOrderFileList' | 'buttons'
>

type Props = {
  kind: NoticeKind
  /** None before it is loaded. */
  notice?: Noted | null
  phase: Phase
  retry: () => Promise<unknown>
  /** Its head and its machines. */
  children: ReactNode
}

/** An excavator merchant's entry or exit: its steps, what was noted and signed, and what can be done about it. */
export function ExcavatorNoticePage({ kind, notice, phase, retry, children }: Props) {
  const { buttons } = useEnterExitButtons({ data: notice, noticeType: kind })
  const title = `${noticeKinds[kind].word}详情`
  if (!notice?.noticeId) return waitingPage({ title, phase, retry })
  const step = stepOf(notice.processCode)
  return (
    <Page>
      <Header title={title} />
      {step === undefined ? null : <EnterExitTopSteps datas={stepsOf(kind)} step={step} />}
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        {children}
        {notice.remark ? (
          <Card style="gap-8">
            <Title>备注</Title>
            <Text style="text-14 text-2">{notice.remark}</Text>
          </Card>
        ) : null}
        <NoticeFiles kind={kind} files={notice.confirmOrderFileList} />
      </ScrollArea>
      {buttons.length ? <FooterButtonBar buttonList={buttons} /> : null}
    </Page>
  )
}
