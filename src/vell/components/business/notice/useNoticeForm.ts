import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { eventEmitter } from '@/services/events'
import type { Signal } from '@/services/events'

type Options<Data, Values, Result> = {
  /** "ENTER_NOTICE" or "EXIT_NOTICE": whose lists change. */
  noticeType?: string | null
  /** Where the user starts from. */
  begin: (data: Data) => Values
  /** A text stops the sending with that toast. */
  validate?: (values: Values, data: Data) => string | undefined
  send: (values: Values, data: Data) => Promise<Result>
  success: string
  /** Who else has to load anew. */
  events?: Signal[]
  /** Before the screen closes. */
  onDone?: () => void
  /** Loads the record anew behind what the user has edited, when that could not be sent. */
  renew?: () => unknown
}

/**
 * A screen that changes something about a notice: it starts from a loaded record, keeps what the user edits however often
 * that is loaded again, sends it once, tells the lists and leaves. Before the record is there nothing can be edited or
 * sent.
 *
 *     const { data, phase, refresh } = useRequest(Apis.distribution.acn.info, { query: { id: noticeId } })
 *     const { values, edit, submit, isSending } = useNoticeForm(data, { noticeType: 'ENTER_NOTICE', begin: planOf, … })
 */
export function useNoticeForm<Data extends object, Values, Result>(
  data: Data | null | undefined,
  { noticeType, begin, validate, send, success, events, onDone, renew }: Options<Data, Values, Result>,
) {
  const navigation = useNavigation()
  const [edited, setEdited] = useState<{ values: Values }>()
  const held = edited ?? (data ? { values: begin(data) } : undefined)

  const edit = (change: (values: Values) => Values) => {
    if (!data) return
    setEdited((newest) => ({ values: change(newest ? newest.values : begin(data)) }))
  }

  const tellLists = () =>
    eventEmitter.emit('refresh:list:order', { page: noticeType === 'EXIT_NOTICE' ? 'exit' : 'enter' })

  const { submit, isSending } = useSubmit(send, {
    validate,
    success,
    events,
    renew(isDone) {
      tellLists()
      if (!isDone) renew?.()
    },
    onDone() {
      onDone?.()
      navigation.goBack()
    },
  })

  return {
    /** None before the record is there. */
    values: held?.values,
    edit,
    submit: async () => {
      if (held && data) await submit(held.values, data)
    },
    isSending,
  }
}
