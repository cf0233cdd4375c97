import type { ReactNode } from 'react'
import { css } from '@/kit/css'
import { IconHelpCircle } from '@/kit/icons/IconHelpCircle'
import { openAlert } from '@/kit/overlays/dialogs'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'

type Props = {
  label: string
  /** The title of the explanation; without one it is the label. */
  title?: string
  text: string
  /** Stands behind the label and answers the same press. */
  children?: ReactNode
}

/** What a figure is called; a press says how it comes about. */
export const HelpLabel = ({ label, title = label, text, children }: Props) => (
  <Touchable
    throttleTime={300}
    hitSlop={8}
    style="row items-center self-start max-width-100%"
    onPress={() => void openAlert({ title, text, confirmText: '我知道了' })}
  >
    <Text style="text-12 text-2">{label}</Text>
    <IconHelpCircle width={12} height={12} style={css('text-3 mh-2')} />
    {children ? <Text style="text-12 text-2">：{children}</Text> : null}
  </Touchable>
)
