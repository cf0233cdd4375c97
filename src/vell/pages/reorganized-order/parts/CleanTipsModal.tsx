import { useImperativeHandle, useRef, useState } from 'react'
import type { Ref } from 'react'
import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { PanelFooter } from '@/kit/PanelFooter'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import { constants } from '@/services/constants'
import { openCheckPage, type ReadyTask } from './makeReadyPages'
import { tipSteps, type TipStep } from './ticketTexts'

const cleaning = { opType: constants.reorganizedOrder.opType.CLEAN }

// The tips are a help: without them the work goes on.
const loadTips = () =>
  Apis.reorganizedOrder.checkConfirm(cleaning).catch(() => ({ confirmed: true, content: '' }))

const Step = ({ number, title, text }: TipStep) => (
  <View style="row gap-12">
    <Text style="text-16 text-600 text-primary">{number}</Text>
    <View style="flex-1 gap-4">
      <Text style="text-16 text-600">{title}</Text>
      <Text style="text-14 text-2">{text}</Text>
    </View>
  </View>
)

export type CleanTipsHandle = { show: (task: ReadyTask) => void }

/** Tells what to do before a machine is cleaned, to whoever still wants to know, and opens the page for the result. */
export function CleanTipsModal({ ref }: { ref?: Ref<CleanTipsHandle> }) {
  const sheet = useRef<ModalHandle>(null)
  const isStillFocused = useIsStillFocused()
  const guarded = useSingleFlight()
  const [shown, setShown] = useState<{ task: ReadyTask; steps: TipStep[] }>()

  const goOn = (task: ReadyTask) =>
    guarded(() => {
      sheet.current?.hide()
      return openCheckPage(task)
    })

  const { submit: show } = useSubmit(async (task: ReadyTask) => ({ task, tips: await loadTips() }), {
    onDone({ task, tips }) {
      if (!isStillFocused()) return
      if (tips?.confirmed) return void goOn(task)
      setShown({ task, steps: tipSteps(tips?.content) })
      sheet.current?.show()
    },
  })
  useImperativeHandle(ref, () => ({ show: (task) => void show(task) }))

  const { submit: stopTips, isSending } = useSubmit(
    async (task: ReadyTask) => {
      await Apis.reorganizedOrder.confirm(cleaning)
      return task
    },
    { onDone: (task) => void (isStillFocused() && goOn(task)) },
  )

  return (
    <ModalBottom ref={sheet} title="清洗前准备工作">
      <View style={css({ flexGrow: 1, flexShrink: 1 })}>
        <ScrollArea style="max-height-400" contentContainerStyle="pa-16 gap-16">
          {shown?.steps.map((step, index) => (
            <Step key={index} {...step} />
          ))}
        </ScrollArea>
        <PanelFooter>
          <Button
            size="xxl"
            type="tertiary"
            loading={isSending}
            onPress={() => shown && stopTips(shown.task)}
          >
            不再提醒
          </Button>
          <Button size="xxl" disabled={isSending} onPress={() => shown && goOn(shown.task)}>
            知道了
          </Button>
        </PanelFooter>
      </View>
    </ModalBottom>
  )
}
