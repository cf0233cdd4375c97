import { DateTimePicker, fullFormat } from './DateTimePicker'
import type { DateTimePickerProps } from './DateTimePicker'
import { limitsOf, startOf } from './dateWheels'
import { closeLayer, openLayer } from './layers'
import { ModalBottomView } from './ModalBottomView'

export type PickDateTimeOptions = Omit<DateTimePickerProps, 'onChange'> & {
  title?: string
  /** Called with the chosen moment in `format`, after the sheet has closed. */
  onConfirm?: (text: string) => void
  onCancel?: () => void
}

/** Asks for a moment on wheels in a bottom sheet. */
export function pickDateTime({ title = '请选择', onConfirm, onCancel, ...picker }: PickDateTimeOptions = {}) {
  const { format = fullFormat, defaultDate, ...bounds } = picker
  const start = startOf(defaultDate, format, limitsOf(bounds, format))
  let chosen = start.format(format)

  const owner = {}
  const confirm = () => {
    if (closeLayer(owner)) onConfirm?.(chosen)
  }
  const cancel = () => {
    if (closeLayer(owner)) onCancel?.()
  }
  openLayer({
    owner,
    style: 'justify-end',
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
