import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Footer } from '@/kit/Footer'
import { IconCart } from '@/kit/icons/IconCart'
import { IconChevronUp } from '@/kit/icons/IconChevronUp'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { CountBadge } from './CountBadge'

type Props = {
  total: number
  /** Opens the cart; missing while the cart is open. */
  onOpen?: () => void
  onSave: () => void
}

/** What is chosen so far, and the way back with it. */
export const CartBar = ({ total, onOpen, onSave }: Props) => (
  <Footer style="row items-center justify-between">
    <Button
      type="flat"
      role={onOpen ? undefined : 'none'}
      tabIndex={onOpen ? 0 : -1}
      disabled={!total}
      style="height-44"
      onPress={onOpen}
    >
      <View style="row items-center gap-8">
        <View>
          <IconCart width={24} height={24} style={css(total ? 'text-primary' : 'text-3')} />
          <CountBadge count={total} />
        </View>
        <Text style={css('ml-4 text-14', total ? 'text-1' : 'text-3')}>查看已选设备</Text>
        <IconChevronUp width={16} height={16} style={css('text-3')} />
      </View>
    </Button>
    <Button size="md" keyboardPreserved onPress={onSave}>
      保存
    </Button>
  </Footer>
)
