import { DateTimePicker, fullFormat } from './DateTimePicker'
import type { DateTimePickerProps } from './DateTimePicker'
import { limitsOf, startOf } from './dateWheels'
import { closeLayer, openLayer } from './layers'
import { ModalBottomView } from './ModalBottomView'

export type PickDateTimeOptions = Omit<DateTimePickerProps, 'onChange'> & {
  title?: string
  /** Called with the chosen moment in `format`, after the sheet has closed. */
  onConfirm?: (text: string) => void
  /** Sends the chosen moment: the sheet stays until that is done. */
  onSubmit?: (text: string) => Promise<boolean>
  onCancel?: () => void
}

/** Asks for a moment on wheels in a bottom sheet. */
export function pickDateTime(options: PickDateTimeOptions = {}) {
  const { title = '请选择', onConfirm, onSubmit, onCancel, ...picker } = options
  const { format = fullFormat, defaultDate, ...bounds } = picker
  const start = startOf(defaultDate, format, limitsOf(bounds, format))
  let chosen = start.format(format)

  const owner = {}
  const confirm = async () => {
    if (onSubmit && !(await onSubmit(chosen))) return
    if (closeLayer(owner)) onConfirm?.(chosen)
  }
  const cancel = () => {
    if (closeLayer(owner)) onCancel?.()
  }
  openLayer({
    owner,
    style: 'justify-end',
    slides: true,
    label: title,
    onEnter: confirm,
    onEscape: cancel,
    render: () => (
      <ModalBottomView
        type="confirm"
        title={title}
        style={{ minHeight: 0 }}
        onConfirm={confirm}
        onCancel={cancel}
        onSwipe={() => closeLayer(owner)}
      >
        <DateTimePicker {...picker} defaultDate={start} onChange={(text) => (chosen = text)} />
      </ModalBottomView>
    ),
  })
}
