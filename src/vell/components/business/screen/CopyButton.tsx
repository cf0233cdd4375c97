import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { IconCopy } from '@/kit/icons/IconCopy'
import { devices } from '@/services/devices'

type Props = {
  /** Without one there is no button. */
  text?: string | null
  /** Names what is copied, for screen readers. */
  what: string
}

/** Puts a text into the clipboard. */
export const CopyButton = ({ text, what }: Props) =>
  text ? (
    <Button
      type="flat"
      aria-label={`复制${what}`}
      hitSlop={{ top: 14, bottom: 14, left: 8, right: 14 }}
      onPress={() => void devices.DeviceClipBoard.set(text)}
    >
      <IconCopy width={16} height={16} style={css('text-primary')} />
    </Button>
  ) : null
