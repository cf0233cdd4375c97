import { Button } from './Button'
import { css } from './css'
import { IconClose } from './icons/IconClose'
import { useNoteRemoval } from './touch/strayPress'

/** In the corner of a photo tile. Its touch area grows outwards only: a tap on the photo opens that. */
export function DeleteBadge({ onPress }: { onPress: () => void }) {
  useNoteRemoval()
  return (
    <Button
      type="flat"
      aria-label="删除图片"
      hitSlop={{ top: 12, right: 12 }}
      style={styles.badge}
      onPress={onPress}
    >
      <IconClose width={11} height={11} style={css('text-4')} />
    </Button>
  )
}

const styles = css.create({
  badge: css(
    'absolute top-0 right-0 width-18 height-18 rounded-bottom-left-4 rounded-top-right-4 items-center justify-center',
    { backgroundColor: 'rgba(102, 102, 102, 0.7)' },
  ),
})
