import { useRef, useState } from 'react'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { Input } from '@/kit/Input'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/parts/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import type { DefeatReason, DefeatReasonGroup } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import { listOf } from '@/services/listOf'
import { Toast } from '@/services/overlays'
import type { ScreenProps } from '@/services/routes'
import { ReasonGroups } from './ReasonGroups'

/** The reason as the server gave it, with the user's remark. */
export type DefeatChoice = DefeatReason & { inputValue?: string }

/** The event under which a caller hears the choice. */
export type DefeatEvent = `${'defeat' | 'cancel-order'}:${string}`
type DefeatAnswer = { value: DefeatChoice }

declare module '@/services/appEvents' {
  interface AppEvents {
    /** By the record's id. */
    [name: `defeat:${string}`]: DefeatAnswer
    [name: `cancel-order:${string}`]: DefeatAnswer
  }
}

export type DefeatParams = {
  /** The event that brings {value: choice} to the caller. */
  eventName: DefeatEvent
  /** Loads the tree of reasons. */
  request: (business: { bizGroup: number; bizType: number }) => Promise<DefeatReasonGroup[] | null>
  title?: string
}

// Reasons are kept for the excavator business only; the others use the same.
const business = { bizGroup: 1, bizType: 6 }

/** Asks why something was lost or cancelled. The caller tells the server. */
export default function Defeat({ navigation, route }: ScreenProps<'/defeat'>) {
  const { eventName, request, title = '请选择战败原因' } = route.params ?? {}
  // A link to this screen can bring texts only.
  const tree = useRequest(async () => (typeof request === 'function' ? request(business) : null))
  const groups = listOf(tree.data)
  const [choice, setChoice] = useState<DefeatChoice>()
  const isAnswered = useRef(false)

  const choose = (reason: DefeatReason) => {
    if (choice?.id !== reason.id) setChoice(reason)
  }
  const confirm = () => {
    if (!choice || isAnswered.current) return
    if (choice.forceCauseDesc && !choice.inputValue?.trim()) return Toast.show('请填写备注')
    isAnswered.current = true
    if (eventName) eventEmitter.emit(eventName, { value: choice })
    navigation.goBack()
  }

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
        <Button size="xxl" disabled={!choice} onPress={confirm}>
          确定
        </Button>
      </Footer>
    </Page>
  )
}
