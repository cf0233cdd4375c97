/*
 * Shows the first notice that is switched on, as a line of moving text with a button where the
 * notice has a `url`. The data may be one notice or a list; both are brought to a list before the
 * search, and without a match nothing is drawn.
 */
import { Button } from '@/kit/Button'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { IconInfoCircleFilled } from '@/kit/icons/IconInfoCircleFilled'
import { View } from '@/kit/View'
import type { Sparse } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { CardProps } from '../cardView'
import { plant, useViewPoint } from '../plant'
import { useCardLinks } from '../useCardLinks'
import { MarqueeText } from './MarqueeText'

type Notice = Sparse<{ show: boolean; content: string; url: string; clickActionDesc: string }>

/** What the platform wants every merchant to know. */
export function Announcement({ data, cardId, tab, style, textStyle }: CardProps<Notice | Notice[]>) {
  const { openLink } = useCardLinks()
  // Runs before the early return, as hooks must be called in the same order on each render.
  // Passing `data` has a view reported again when its content changes.
  useViewPoint(cardId && data && `${tab}_tab_announcement_sw`, data)
  const notice = listOf(Array.isArray(data) ? data : [data]).find(({ show }) => show === true)
  if (!notice) return null

  const open = () => {
    plant(`${tab}_tab_announcement_ck`, 'click', data ?? undefined)
    openLink(notice.url)
  }
  // One style for text, button and chevron, so a colour in `textStyle` reaches all three.
  const tint = css('text-13 text-warning', textStyle)
  return (
    <View
      style={css('row items-center gap-8 mh-12 mt-12 ph-12 pv-8 min-height-40 rounded-8 bg-warning-6', style)}
    >
      <IconInfoCircleFilled width={16} height={16} style={css('text-warning')} />
      <View style="flex-1">
        <MarqueeText speed={0.1} style={tint}>
          {notice.content}
        </MarqueeText>
      </View>
      {notice.url ? (
        <Button type="flat" hitSlop={12} textStyle={tint} onPress={open}>
          {notice.clickActionDesc || '立即查看'}
          <Chevron style={css('ml-4', { color: tint.color })} />
        </Button>
      ) : null}
    </View>
  )
}
