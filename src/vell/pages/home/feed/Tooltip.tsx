import { Button } from '@/kit/Button'
import { columnWidth, css, unit } from '@/kit/css'
import { IconHomeQuesWhite } from '@/kit/icons/IconHomeQuesWhite'
import { Modal } from '@/kit/overlays/Modal'
import { useBubble } from '@/kit/overlays/useBubble'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'

const WIDTH = 200
const MARGIN = 12
const ARROW = 7

/** A question mark that explains something in a bubble under itself. */
export function Tooltip({ text, label, onOpen }: { text: string; label: string; onOpen?: () => void }) {
  const { trigger, modal, anchor, show } = useBubble()
  const tip = { x: anchor.x + anchor.width / 2, y: anchor.y + anchor.height }

  const open = () => {
    onOpen?.()
    show()
  }

  const room = columnWidth() - unit(MARGIN + WIDTH)
  const left = Math.max(unit(MARGIN), Math.min(tip.x - unit(WIDTH) / 2, room))
  return (
    <>
      <Button
        type="flat"
        aria-label={label}
        hitSlop={{ top: 4, bottom: 16, left: 12, right: 12 }}
        onPress={open}
        style="ml-2"
      >
        <View ref={trigger}>
          <IconHomeQuesWhite width={14} height={14} />
        </View>
      </Button>
      <Modal ref={modal} style="justify-start bg-transparent">
        <Touchable
          effectless
          onPress={() => modal.current?.hide()}
          style={css('absolute', { top: tip.y + unit(2), left, width: unit(WIDTH) })}
        >
          <View style={css('width-0 height-0', styles.arrow, { marginLeft: tip.x - left - unit(ARROW) })} />
          <View style={css('bg-white rounded-6 ph-12 pv-8', styles.shadow)}>
            <Text style="text-12 text-1">{text}</Text>
          </View>
        </Touchable>
      </Modal>
    </>
  )
}

const styles = {
  arrow: {
    borderLeftWidth: unit(ARROW),
    borderRightWidth: unit(ARROW),
    borderBottomWidth: unit(ARROW),
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    borderBottomColor: '#FFFFFF',
  },
  shadow: { boxShadow: '0 4px 16px rgba(0,0,0,0.16)' },
} as const
