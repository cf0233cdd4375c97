import { useRef, useState } from 'react'
import type { ReactNode } from 'react'
import { useEvent } from '@/kit/hooks/useEvent'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import type { Channel } from '@/services/events'
import { PickerField } from '../fields/PickerField'
import type { PickerFieldProps } from '../fields/PickerField'

type Props<Answer> = Omit<PickerFieldProps, 'onChange' | 'onPress' | 'onClear'> & {
  title?: string
  onAnswer: (answer: Answer) => void
  /** The sheet's content. It works on a copy of the value and emits what is to replace it on the channel. */
  children: (channel: Channel<Answer>) => ReactNode
}

/** One line that opens a sheet to choose in. Closing the sheet otherwise leaves the value as it is. */
export function SheetField<Answer>({ title, onAnswer, children, ...field }: Props<Answer>) {
  const sheet = useRef<ModalHandle>(null)
  const [channel] = useState<Channel<Answer>>(() => ({}))
  useEvent(channel, (answer) => {
    onAnswer(answer)
    sheet.current?.hide()
  })
  return (
    <>
      <PickerField {...field} onPress={() => sheet.current?.show()} />
      <ModalBottom
        ref={sheet}
        title={title ?? ''}
        gestureDisabled
        viewStyle="max-height-90%"
        childrenStyle={{ flexGrow: 1 }}
      >
        {children(channel)}
      </ModalBottom>
    </>
  )
}
