import { css, styleVariables } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { IconLeadStatus } from '@/kit/icons/IconLeadStatus'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'

type Props = { size?: number; desc?: string; color?: string; style?: StylePart; iconStyle?: StylePart }

/** A slanting stamp over the top right corner of what it stands in. */
export const LeadStatus = ({ size = 70, desc, color = styleVariables.color3, style, iconStyle }: Props) => (
  <View
    pointerEvents="none"
    style={css('absolute top-0 right-0 items-center justify-center', `width-${size} height-${size}`, style)}
  >
    <IconLeadStatus width={size} height={size} patternColor={color} style={css('absolute', iconStyle)} />
    <Text style={css('text-14 text-600', { color, transform: [{ rotate: '-20deg' }] })}>{desc}</Text>
  </View>
)
