import type { LoadContact } from '@/services/apis/types'
import type { PickerProps } from '../fields/usePicking'
import { framed } from '../fields/FormItem'
import { contactText, LoadContactsPicker } from './LoadContactsPicker'
import { SheetField } from './SheetField'

type Props = PickerProps<LoadContact> & { title?: string }

function LoadContactField({ value, onChange, title, disabled, 'aria-label': label }: Props) {
  const contact = value?.userId == null ? undefined : value
  return (
    <SheetField<LoadContact | undefined>
      title={title}
      text={contactText(contact?.userName, contact?.contactsPhone)}
      disabled={disabled}
      aria-label={label}
      onAnswer={(chosen) => onChange?.({ value: chosen })}
    >
      {(channel) => <LoadContactsPicker selected={contact} eventType={channel} />}
    </SheetField>
  )
}

/** Who loads a machine, out of the merchant's people. */
export const FormLoadContact = framed(LoadContactField)
