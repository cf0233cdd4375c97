import type { ComponentProps } from 'react'
import type { Svg } from 'react-native-svg'

export type SvgProps = ComponentProps<typeof Svg>
