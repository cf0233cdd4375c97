import type { RefObject } from 'react'
import { advisories, answerAdvisory } from '@/components/business/opportunity/answerAdvisory'
import { useSaving } from '@/components/business/opportunity/useSaving'
import { useCheckHandler } from '@/components/business/hooks/useCheckHandler'
import { useOpenCheck } from '@/components/business/hooks/useOpenCheck'
import type { SchemaFormHandle } from '@/kit/form/types'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Apis } from '@/services/apis'
import type { BusinessSaveReply, ClueRecord } from '@/services/apis/types'
import { leadOn } from '@/services/context'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'

type Options = ScreenProps<'/clue/form'> & {
  form: RefObject<SchemaFormHandle<ClueRecord> | null>
  /** Called when the server's advice has changed the lead's machines. */
  onLines: () => void
}

/** Turns advice on prices into a plain warning: the lead's form has no prices that could be changed. */
const withoutPrices = (reply: BusinessSaveReply | null): BusinessSaveReply | null =>
  reply?.toastType === advisories.PRICE ? { ...reply, toastType: advisories.LEVEL } : reply

/** Saves the lead, then leaves the form or goes on to the opportunity. */
export function useClueSaving({ navigation, route, form, onLines }: Options) {
  const { id, isCopy } = route.params ?? {}
  const { storeId, merchantId } = useStore().state.userExtra ?? {}
  const { checkHandler } = useCheckHandler()
  const checkOpen = useOpenCheck()
  const { add, copy, edit } = Apis.clue
  const send = useSaving({ id, isCopy, add, copy, save: edit })

  async function save(next: 'leave' | 'convert') {
    const [values] = form.current?.getFieldsValue() ?? [{}]
    const saved = await send({ ...values, storeId, merchantId })
    checkOpen()
    await answerAdvisory(withoutPrices(saved.reply), {
      lines: values.devices,
      setLines(devices) {
        onLines()
        form.current?.setFieldsValue({ devices })
      },
      checkHandler,
    })
    return { next, id: saved.id }
  }

  return useSubmit(save, {
    validate: () => form.current?.validateFields(),
    success: ({ next }) => (next === 'leave' ? '保存成功' : undefined),
    events: ['refresh:list', 'refresh:detail'],
    onDone({ next, id: savedId }) {
      if (next === 'convert') return navigation.replace('/business/form', { id: savedId, fromClue: true })
      if (isCopy) leadOn(navigation, 1, '/clue')
      else navigation.goBack()
    },
  })
}
