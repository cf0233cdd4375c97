/*
 * Draws one of two pictures on the same round background, chosen by wantsCall. Everything is laid
 * out in a square of 112 units that matches the drawn size, so one unit is one point, and later
 * shapes cover earlier ones.
 */
import { css, styleVariables } from '@/kit/css'
import { Circle, Path, Rect, Svg } from '@/kit/svg'

/**
 * The colours come from the style variables, so the picture follows the brand colours set there.
 */
const { colorBrand2, colorBrand4, colorBrand5, colorWarning, colorWhite } = styleVariables

/**
 * Drawn in its own small space, from about 2 to 22 both ways, and enlarged where it is used.
 * Scaling applies before the shift: x = 2 lands at 2 × 2.3 + 26 = 30.6 and x = 22 at 76.6, well
 * within the circle's 6 to 106.
 */
const phone =
  'M13.8 16.6a1 1 0 0 0 1.2-.3l.4-.5A2 2 0 0 1 17 15h3a2 2 0 0 1 2 2v3a2 2 0 0 1-2 2A18 18 0 0 1 2 4a2 2 0 0 1 2-2h3a2 2 0 0 1 2 2v3a2 2 0 0 1-.8 1.6l-.5.4a1 1 0 0 0-.3 1.2 14 14 0 0 0 6.4 6.4'

/** A telephone for a refund that still wants a call, a bill with a question for every other one. */
export const RefundTipPicture = ({ wantsCall }: { wantsCall: boolean }) => (
  <Svg width={112} height={112} viewBox="0 0 112 112" fill="none" style={css('self-center')}>
    <Circle cx={56} cy={56} r={50} fill={colorBrand5} />
    {wantsCall ? (
      <>
        <Path d={phone} fill={colorBrand2} transform="translate(26 30) scale(2.3)" />
        <Path
          d="M62 34a18 18 0 0 1 17 17M62 24a28 28 0 0 1 27 27"
          stroke={colorBrand4}
          strokeWidth={5}
          strokeLinecap="round"
        />
      </>
    ) : (
      <>
        <Rect x={34} y={24} width={44} height={60} rx={6} fill={colorBrand2} />
        <Path d="M43 38h26M43 49h26M43 60h14" stroke={colorWhite} strokeWidth={4} strokeLinecap="round" />
        <Circle cx={76} cy={78} r={14} fill={colorWarning} />
        <Path d="M76 71v8M76 85v.2" stroke={colorWhite} strokeWidth={4} strokeLinecap="round" />
      </>
    )}
  </Svg>
)
