import type { ReactNode } from 'react'
import '@/components/business/fieldTypes/fieldTypes'
import '@/components/business/fieldTypes/formItems'
import { EnterExitTopSteps } from '@/components/business/notice/EnterExitTopSteps'
import type { NoticeKind } from '@/components/business/notice/noticeKinds'
import { stepOf, stepsOf } from '@/components/business/notice/noticeSteps'
import { Header } from '@/kit/Header'
import { useFocus } from '@/kit/hooks/useFocus'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import type { Phase } from '@/kit/ListStatus'
import { geolocation } from '@/services/geolocation'

type Props = {
  title: string
  kind: NoticeKind
  info: { processCode?: number | null } | null | undefined
  phase: Phase
  retry: () => void
  /** The form, once the notice is there. */
  children: ReactNode
}

/** The frame of an excavator merchant's dispatch. */
export function DispatchPage({ title, kind, info, phase, retry, children }: Props) {
  // The search for machines near the phone needs its position: asking early saves the user the wait.
  useFocus(() => void geolocation.current().catch(() => undefined))
  const step = stepOf(info?.processCode)
  return (
    <Page>
      <Header title={title} />
      {step === undefined ? null : <EnterExitTopSteps datas={stepsOf(kind)} step={step} />}
      {info ? children : <EmptyStatus shape="cards" phase={phase} retry={retry} />}
    </Page>
  )
}
