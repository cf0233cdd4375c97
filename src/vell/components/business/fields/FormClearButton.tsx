import { Button } from '@/kit/Button'
import type { ButtonProps } from '@/kit/Button'
import { css } from '@/kit/css'
import { IconCloseCircleFilled } from '@/kit/icons/IconCloseCircleFilled'

/** Behind a line that can be emptied. */
export const FormClearButton = (props: ButtonProps) => (
  <Button
    type="flat"
    aria-label="清空"
    hitSlop={{ top: 12, bottom: 12, left: 8, right: 12 }}
    {...props}
    style={css('ml-8', props.style)}
  >
    <IconCloseCircleFilled width={20} height={20} style={css('text-3')} />
  </Button>
)
