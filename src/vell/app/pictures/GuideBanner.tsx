/*
 * Paints the banner from back to front inside Backdrop: sky, pale discs, skyline, crane,
 * excavator, ground. The ground comes last and fades from clear at y 150 to solid at y 200, so it
 * swallows the feet of the skyline and the crane; painted earlier, it would leave them standing
 * out.
 */
import { useId } from 'react'
import { Circle, Defs, G, LinearGradient, Path, Rect, Stop } from '@/kit/svg'
import { styleVariables } from '@/kit/css'
import { Backdrop } from '@/kit/Backdrop'
import { Excavator } from './Excavator'

const { colorBrand1, colorBrand2, colorWhite, colorFill2 } = styleVariables

/**
 * In the crane's own units; the group around it adds 186 and 20, so the mast's foot at 150 lands
 * at 170. Each brace of the mast starts 22 below the last (36, 58, 80), and the cable ends at y
 * 54, where the load's Rect begins.
 */
const crane =
  'M40 150V14m10 136V14M14 20h106M40 14l5-12 5 12M45 2l66 18M45 2 18 20M40 36l10-10m-10 32 10-10m-10 32 10-10m-10 32 10-10m-10 32 10-10m-10 32 10-10M100 20v34'

/** A building site in the evening, with room for words at the left. */
export function GuideBanner() {
  // Gradients are found by id, so two banners with the same ids on one page could take each
  // other's. The prefix differs for each mounted banner and stays the same between renders.
  const id = useId()
  return (
    <Backdrop height={200}>
      <Defs>
        <LinearGradient id={`${id}evening`} x1="0" y1="0" x2="1" y2="1">
          <Stop offset="0" stopColor={colorBrand1} />
          <Stop offset="1" stopColor={colorBrand2} />
        </LinearGradient>
        <LinearGradient id={`${id}ground`} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={colorFill2} stopOpacity="0" />
          <Stop offset="1" stopColor={colorFill2} />
        </LinearGradient>
      </Defs>
      <Rect width="375" height="200" fill={`url(#${id}evening)`} />
      <Circle cx="312" cy="52" r="58" fill={colorWhite} fillOpacity="0.08" />
      <Circle cx="312" cy="52" r="32" fill={colorWhite} fillOpacity="0.12" />
      <Path
        d="M168 172v-52h22v-20h26v40h12V84h32v36h18v-22h26v-30h30v60h14V96h27v76Z"
        fill={colorWhite}
        fillOpacity="0.12"
      />
      <G transform="translate(186 20)">
        <Path
          d={crane}
          stroke={colorWhite}
          strokeOpacity="0.4"
          strokeWidth="1.6"
          strokeLinejoin="round"
          fill="none"
        />
        <Rect x="94" y="54" width="12" height="9" rx="1.5" fill={colorWhite} fillOpacity="0.5" />
      </G>
      <Excavator x={244} y={54} scale={0.78} />
      <Rect y="150" width="375" height="50" fill={`url(#${id}ground)`} />
    </Backdrop>
  )
}
