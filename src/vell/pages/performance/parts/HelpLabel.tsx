/*
 * Draws a label as a flat button with a help icon, whose press opens an alert with the text;
 * without a title the label heads the alert.
 */
import { Button } from '@/kit/Button'
import { IconHelpCircle } from '@/kit/icons/IconHelpCircle'
import { Modal } from '@/kit/overlays/Modal'

type Props = { label: string; title?: string; text: string; confirmText: string }

/** A field's label that explains itself at a press. */
export const HelpLabel = ({ label, title = label, text, confirmText }: Props) => (
  <Button
    type="flat"
    hitSlop={12}
    textStyle="text-14 text-400 text-1"
    IconRight={IconHelpCircle}
    onPress={() => Modal.alert({ title, text, confirmText })}
  >
    {label}
  </Button>
)
