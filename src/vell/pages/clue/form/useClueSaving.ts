import type { RefObject } from 'react'
import { advisories, answerAdvisory } from '@/components/business/opportunity/answerAdvisory'
import { useSaving } from '@/components/business/opportunity/useSaving'
import { leaveMoved } from '@/components/business/screen/leaveMoved'
import { useCheckHandler } from '@/components/business/screen/useCheckHandler'
import { useKeepNewer } from '@/components/business/screen/useKeepNewer'
import type { SchemaFormHandle } from '@/kit/form/types'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Apis } from '@/services/apis'
import type { BusinessSaveReply, ClueRecord } from '@/services/apis/types'
import { allowsClueAction } from '@/services/clueActions'
import { eventEmitter } from '@/services/events'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'

type Options = ScreenProps<'/clue/form'> & {
  /** As it came last. */
  record: ClueRecord
  form: RefObject<SchemaFormHandle<ClueRecord> | null>
  /** The machines were changed for the user. */
  onLines: () => void
}

/** Prices are agreed with the opportunity: here nobody could mend one. */
const withoutPrices = (reply: BusinessSaveReply | null): BusinessSaveReply | null =>
  reply?.toastType === advisories.PRICE ? { ...reply, toastType: advisories.LEVEL } : reply

/** Saves the lead, then leaves the form or goes on to the opportunity. */
export function useClueSaving({ navigation, route, record, form, onLines }: Options) {
  const { id, isCopy } = route.params ?? {}
  const isKnown = id != null && !isCopy
  const { storeId, merchantId } = useStore().state.userExtra ?? {}
  const { checkHandler } = useCheckHandler()
  const { add, copy, edit, get, page } = Apis.clue
  const list = () => page({ storeId, merchantId, status: 'WAIT_CONVERT', page: 1 })
  const keepNewer = useKeepNewer()
  const send = useSaving({
    id,
    isCopy,
    add,
    copy,
    save: edit,
    renew: async (sent) => keepNewer(sent, record, await get({ id })),
    list,
  })

  async function save(next: 'leave' | 'convert') {
    const [values] = form.current?.getFieldsValue() ?? [{}]
    const saved = await send({ ...values, storeId, merchantId })
    // It is kept, whatever there is still to say about it.
    eventEmitter.emit('refresh:list')
    eventEmitter.emit('refresh:detail')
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
    findsLost: true,
    onFail: leaveMoved({
      load: isKnown ? () => get({ id }) : undefined,
      fits: (newest) => allowsClueAction(newest, 'edit'),
      leave: navigation.goBack,
    }),
    onDone({ next, id: savedId }) {
      if (next === 'convert') return navigation.replace('/business/form', { id: savedId, fromClue: true })
      if (isCopy) navigation.navigate('/clue')
      else navigation.goBack()
    },
  })
}
