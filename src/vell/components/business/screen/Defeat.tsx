import { useState } from 'react'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Input } from '@/kit/Input'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import type { DefeatReason, DefeatReasonGroup } from '@/services/apis/types'
import type { Signal } from '@/services/events'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { ReasonGroups } from './ReasonGroups'

/** The reason as the server gave it, with the user's remark. */
export type DefeatChoice = DefeatReason & { inputValue?: string }

export type DefeatParams = {
  /** Loads the tree of reasons. */
  request: (business: { bizGroup: number; bizType: number }) => Promise<DefeatReasonGroup[] | null>
  /** Gives the record up or cancels it. */
  send: (choice: DefeatChoice) => Promise<unknown>
  /** Make the screens that show the record load it anew. */
  events?: Signal[]
  title?: string
}

// Reasons are kept for the excavator business only; the others use the same.
const business = { bizGroup: 1, bizType: 6 }

/** Asks why something was lost or cancelled, and tells the server. */
export default function Defeat({ navigation, route }: ScreenProps<'/defeat'>) {
  const { request, send, events, title = '请选择战败原因' } = route.params ?? {}
  // A link to this screen can bring texts only.
  const tree = useRequest(async () => (typeof request === 'function' ? request(business) : null))
  const groups = listOf(tree.data)
  const [choice, setChoice] = useState<DefeatChoice>()

  const choose = (reason: DefeatReason) => {
    if (choice?.id !== reason.id) setChoice(reason)
  }
  const { submit } = useSubmit(async (chosen: DefeatChoice) => send?.(chosen), {
    validate: ({ forceCauseDesc, inputValue }) =>
      forceCauseDesc && !inputValue?.trim() ? '请填写备注' : undefined,
    events,
    onDone: () => navigation.goBack(),
  })

  return (
    <Page>
      <Header title={title} />
      <ScrollArea style="flex-1">
        {groups.length ? null : <EmptyStatus phase={tree.phase} retry={tree.refresh} />}
        <ReasonGroups groups={groups} chosen={choice} onChoose={choose}>
          {choice?.forceCauseDesc ? (
            <Input
              aria-label="备注"
              multiline
              maxLength={50}
              placeholder="点击可填写内容"
              value={choice.inputValue ?? ''}
              containerStyle="bg-fill-1 rounded-4 pa-12 mb-12"
              onChange={({ value }) => setChoice({ ...choice, inputValue: value })}
            />
          ) : null}
        </ReasonGroups>
      </ScrollArea>
      <Footer>
        <Button size="xxl" disabled={!choice} onPress={() => choice && submit(choice)}>
          确定
        </Button>
      </Footer>
    </Page>
  )
}
