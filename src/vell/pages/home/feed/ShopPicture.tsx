import Svg, { Path, Rect } from '@/kit/svg'
import { unit } from '@/kit/css'

/** A shop front on a light ground. */
export const ShopPicture = () => (
  <Svg viewBox="0 0 28 28" width={unit(28)} height={unit(28)} aria-hidden>
    <Rect width="28" height="28" rx="8" fill="#FFFFFF" fillOpacity="0.2" />
    <Path
      d="M7 6.5h14l1.8 5a2.6 2.6 0 0 1-4.9 1.2 2.7 2.7 0 0 1-4 0 2.7 2.7 0 0 1-4 0 2.6 2.6 0 0 1-4.7-1.2z"
      fill="#FFFFFF"
    />
    <Path
      d="M7.5 15.6c1 .3 2 .1 2.9-.4 1.1.6 2.5.6 3.6 0 1.1.6 2.5.6 3.6 0 .9.5 1.9.7 2.9.4v5.4a1 1 0 0 1-1 1h-3v-3.5h-4V22h-4a1 1 0 0 1-1-1z"
      fill="#FFFFFF"
      fillOpacity="0.85"
    />
  </Svg>
)
