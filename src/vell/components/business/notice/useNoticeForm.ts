import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { eventEmitter } from '@/services/events'
import type { Signal } from '@/services/events'

type Options<Data, Values, Result> = {
  /** "ENTER_NOTICE" or "EXIT_NOTICE": which lists have to load anew. */
  noticeType?: string | null
  /** The values that the user starts from. */
  begin: (data: Data) => Values
  /** What is left of the user's changes once the record has been loaded anew: none for what is gone. */
  fit?: (values: Values, data: Data) => Values
  /** A text stops the sending with that toast. */
  validate?: (values: Values, data: Data) => string | undefined
  send: (values: Values, data: Data) => Promise<Result>
  success: string
  /** Make further screens load anew. */
  events?: Signal[]
  /** Before the screen closes. */
  onDone?: () => void
  /** Loads the record anew when sending has failed; the user's changes stay. */
  renew?: () => unknown
}

/**
 * For a screen that changes something about a notice. It starts from the loaded record, keeps the user's changes when
 * the record is loaded again, sends them once, makes the lists load anew and closes the screen. Until the record is
 * loaded nothing can be edited or sent.
 *
 *     const { data, phase, refresh } = useRequest(Apis.distribution.acn.info, { query: { id: noticeId } })
 *     const { values, edit, submit, isSending } = useNoticeForm(data, { noticeType: 'ENTER_NOTICE', begin: planOf, … })
 */
export function useNoticeForm<Data extends object, Values, Result>(
  data: Data | null | undefined,
  { noticeType, begin, fit, validate, send, success, events, onDone, renew }: Options<Data, Values, Result>,
) {
  const navigation = useNavigation()
  const [edited, setEdited] = useState<{ values: Values }>()
  const valuesOf = (data: Data, held: typeof edited) => {
    if (!held) return begin(data)
    return fit ? fit(held.values, data) : held.values
  }

  const edit = (change: (values: Values) => Values) => {
    if (data) setEdited((newest) => ({ values: change(valuesOf(data, newest)) }))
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
    values: data ? valuesOf(data, edited) : undefined,
    edit,
    submit: async () => {
      if (data) await submit(valuesOf(data, edited), data)
    },
    isSending,
  }
}
