import { useState } from 'react'
import { css, styleVariables } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { Image } from '@/kit/Image'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'

type Props = {
  /** A name; its first character shows while there is no picture. */
  label?: string | null
  color?: string
  uri?: string | null
  /** Points. */
  size?: number
  avatarStyle?: StylePart
  labelStyle?: StylePart
}

export function LabelAvatar({
  label,
  color = styleVariables.colorPrimary,
  uri,
  size = 32,
  avatarStyle,
  labelStyle,
}: Props) {
  const [failed, setFailed] = useState<string>()
  const circle = { width: size, height: size, borderRadius: size / 2, backgroundColor: color }
  const [initial] = String(label ?? '')
  return (
    <View
      aria-hidden
      style={css('flex-none items-center justify-center border-2 border-white hidden', circle, avatarStyle)}
    >
      {uri && uri !== failed ? (
        <Image source={uri} resizeMode="cover" width={size} height={size} onError={() => setFailed(uri)} />
      ) : (
        <Text allowFontScaling={false} style={css('text-white text-12', labelStyle)}>
          {initial}
        </Text>
      )}
    </View>
  )
}
