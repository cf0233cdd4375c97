import { css, unit } from '@/kit/css'
import { useInsets } from '@/kit/hooks/useInsets'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { Rationale, RationaleEvent } from '@/services/overlays'
import { closeLayer, openLayer } from './layers'
import { SlideIn } from './SlideIn'

// One explanation shows at a time: that of the newest request, and only the end of this request closes it.
const owner = {}
let shownFor: object | undefined

export function explainPermission({ holder, isShown, title, text }: RationaleEvent) {
  if (isShown) {
    shownFor = holder
    openLayer({
      owner,
      life: 'app',
      persistent: true,
      keepsFocus: true, // there is nothing to press; the system's own question takes the answer
      style: 'justify-start bg-transparent',
      slides: true,
      render: () => <ModalPermission title={title} text={text} />,
    })
  } else if (shownFor === holder) closeLayer(owner)
}

/** Stands at the top, since the system's own question covers the middle of the screen. */
export function ModalPermission({ title, text }: Rationale) {
  const { top } = useInsets()
  return (
    // The card's place and shadow are its padding, so that it slides out with both.
    <SlideIn from="top" style={css('ph-16 pb-20', { paddingTop: top + unit(24) })}>
      <View role="alert" style={css('items-start pa-16 rounded-20', styles.card)}>
        <Text style="text-1 text-18 text-500 mb-4">{title}</Text>
        <Text style="text-2 text-16">{text}</Text>
      </View>
    </SlideIn>
  )
}

const styles = css.create({
  card: { backgroundColor: '#F2F3F5', boxShadow: '0 4px 16px rgba(0,0,0,0.16)' },
})
