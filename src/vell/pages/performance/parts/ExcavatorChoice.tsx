import type { ReactNode } from 'react'
import { EnterExitTopSteps } from '@/components/business/notice/EnterExitTopSteps'
import { noticeKinds } from '@/components/business/notice/noticeKinds'
import type { NoticeKind } from '@/components/business/notice/noticeKinds'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import type { Phase } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import type { AddressRecord, Amount, SiteAddress } from '@/services/apis/types'
import { Toast } from '@/services/overlays'
import { machinesIn, takenOf } from '../counts'
import { ExcavatorSite } from './ExcavatorSite'
import { LaunchFooter } from './LaunchFooter'
import { SectionTitle } from './SectionTitle'

type Props = {
  kind: NoticeKind
  title: string
  tipText?: string
  siteTitle: string
  /** The message at the site as long as it has no place on the map. */
  unplaced: string
  launch: { projectName?: string | null; projectAddr?: SiteAddress | null }
  lines: { count?: Amount | null; isCheck?: boolean | null }[]
  phase: Phase
  retry: () => void
  onPlace: (place: AddressRecord) => void
  /** Takes all lines along, or leaves all out. */
  onChooseAll: (isTaken: boolean) => void
  onNext: () => void
  /** The lines' cards. */
  children: ReactNode
}

/** First step of an excavator merchant's entry or exit: which machines, and where they go or are fetched. */
export function ExcavatorChoice({ kind, lines, launch, phase, retry, onNext, children, ...props }: Props) {
  const { title, tipText, siteTitle, unplaced, onPlace, onChooseAll } = props
  const { word, steps } = noticeKinds[kind]
  const hint = `请勾选您要${word}的设备`
  const taken = takenOf(lines)
  const count = machinesIn(lines)
  const isAll = lines.length > 0 && taken.length === lines.length
  return (
    <Page>
      <Header title={title} />
      <EnterExitTopSteps datas={steps} tipText={tipText} />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        {lines.length ? (
          <>
            <SectionTitle>{siteTitle}</SectionTitle>
            <ExcavatorSite
              projectName={launch.projectName}
              site={launch.projectAddr}
              complaint={unplaced}
              onChange={onPlace}
            />
            <SectionTitle hint={hint}>{`${word}设备`}</SectionTitle>
            {children}
          </>
        ) : (
          <EmptyStatus shape="cards" phase={phase} retry={retry} />
        )}
      </ScrollArea>
      <LaunchFooter
        text={`已选 ${count} 台设备`}
        count={count}
        all={{ isChecked: isAll, disabled: !lines.length, onToggle: () => onChooseAll(!isAll) }}
        action="下一步"
        disabled={!taken.length}
        onPressDisabled={() => Toast.show(hint)}
        onPress={onNext}
      />
    </Page>
  )
}
