/*
 * Lays out a heading with an optional logo before it, a description at its end and a subtitle
 * below. The heading takes the spare width, which pushes the description to the far side.
 */
import { Button } from '@/kit/Button'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { PowerfulText } from '@/kit/PowerfulText'
import { View } from '@/kit/View'
import type { IconComponent } from '@/services/overlays'

type Props = {
  Logo?: IconComponent
  title?: string | null
  subTitle?: string | null
  /**
   * Becomes a button only when `action` comes too. Without a description `action` has no effect,
   * since there is nothing to press.
   */
  desc?: string | null
  /** Where the description leads. */
  action?: () => void
}

/** Heads a group of cards. */
export const TangramTitle = ({ Logo, title, subTitle, desc, action }: Props) => (
  <View>
    <View style="row items-center gap-8 min-height-24">
      {Logo ? <Logo width={20} height={20} style={css('text-primary')} /> : null}
      <PowerfulText role="heading" style="flex-1 text-16 text-500">
        {title}
      </PowerfulText>
      {desc && action ? (
        <Button type="flat" hitSlop={12} onPress={action}>
          <PowerfulText style="text-12 text-2">{desc}</PowerfulText>
          <Chevron style="ml-4" />
        </Button>
      ) : (
        <PowerfulText style="text-12 text-2">{desc}</PowerfulText>
      )}
    </View>
    {subTitle ? <PowerfulText style="text-12 text-2 mt-4">{subTitle}</PowerfulText> : null}
  </View>
)
