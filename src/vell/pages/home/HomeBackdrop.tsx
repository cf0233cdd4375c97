import { useId } from 'react'
import { Defs, LinearGradient, Path, Rect, Stop } from '@/kit/svg'
import { styleVariables } from '@/kit/css'
import { Backdrop } from '@/kit/Backdrop'

const { colorBrand1, colorBrand2, colorFill2 } = styleVariables

/** Cranes over a skyline at dusk, fading into the page; white text stands on it. */
export function HomeBackdrop() {
  const id = useId()
  return (
    <Backdrop height={240}>
      <Defs>
        <LinearGradient id={`${id}dusk`} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor="#3F33AE" />
          <Stop offset="0.62" stopColor={colorBrand1} />
          <Stop offset="0.8" stopColor={colorBrand2} stopOpacity="0.7" />
          <Stop offset="1" stopColor={colorFill2} />
        </LinearGradient>
        <LinearGradient id={`${id}town`} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor="#FFFFFF" stopOpacity="0.14" />
          <Stop offset="1" stopColor="#FFFFFF" stopOpacity="0" />
        </LinearGradient>
      </Defs>
      <Rect width="375" height="240" fill={`url(#${id}dusk)`} />
      <Path
        fill={`url(#${id}town)`}
        d="M0 190V132h34v-18h28v34h22v-48h36v30h26v60Zm214 0v-64h30v-20h26v34h20V98h32v26h20v-18h33v84Z"
      />
      <Path
        stroke="#FFFFFF"
        strokeOpacity="0.16"
        strokeWidth="2"
        strokeLinejoin="round"
        strokeLinecap="round"
        fill="none"
        d="M282 170V34m10 136V34M258 40h108M282 34l5-18 5 18M287 18l66 22M287 18l-27 22M282 58l10-12m-10 36 10-12m-10 36 10-12m-10 36 10-12m-10 36 10-12M338 40v30m-5 0h10v8h-10ZM258 40v12h14V40"
      />
    </Backdrop>
  )
}
