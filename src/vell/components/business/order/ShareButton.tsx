import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { IconShareLine } from '@/kit/icons/IconShareLine'

/** Sends the customer his order. */
export const ShareButton = ({ onPress }: { onPress: () => unknown }) => (
  <Button type="flat" aria-label="分享" hitSlop={10} onPress={onPress}>
    <IconShareLine width={22} height={22} style={css('text-1')} />
  </Button>
)
