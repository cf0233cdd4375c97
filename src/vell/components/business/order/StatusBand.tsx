import { LinearGradient } from 'expo-linear-gradient'
import { css, styleVariables } from '@/kit/css'

const colors = [styleVariables.colorBrand4, styleVariables.colorFill2] as const

/** The coloured ground behind an order's state. */
export const StatusBand = () => (
  <LinearGradient colors={colors} style={css('absolute top-0 left-0 right-0 height-232')} />
)
