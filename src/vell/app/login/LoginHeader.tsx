import { useId } from 'react'
import { Circle, Defs, LinearGradient, Path, Rect, Stop } from '@/kit/svg'
import { styleVariables } from '@/kit/css'
import { IconLogoCircle } from '@/kit/icons/IconLogoCircle'
import { Backdrop } from '@/kit/Backdrop'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'

const { colorBrand1, colorBrand5, colorWhite } = styleVariables

/** A quiet building site: two cranes over a skyline that fades into the page. */
function BuildingSite() {
  const id = useId()
  return (
    <Backdrop height={250}>
      <Defs>
        <LinearGradient id={`${id}sky`} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor="#DAD6F8" />
          <Stop offset="0.6" stopColor={colorBrand5} />
          <Stop offset="1" stopColor={colorWhite} />
        </LinearGradient>
        <LinearGradient id={`${id}far`} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={colorBrand1} stopOpacity="0.16" />
          <Stop offset="1" stopColor={colorBrand1} stopOpacity="0" />
        </LinearGradient>
      </Defs>
      <Rect width="375" height="250" fill={`url(#${id}sky)`} />
      <Circle cx="296" cy="74" r="30" fill={colorWhite} fillOpacity="0.55" />
      <Path fill={`url(#${id}far)`} d="M196 250V150h26v-22h30v38h14v-54h34v30h18v-20h28v46h29v82Z" />
      <Path
        stroke={colorBrand1}
        strokeOpacity="0.3"
        strokeWidth="2"
        strokeLinejoin="round"
        strokeLinecap="round"
        fill="none"
        d="M248 214V58m10 156V58M226 64h126M248 58l5-20 5 20M253 38l84 26M253 38l-25 26M248 82l10-12m-10 36 10-12m-10 36 10-12m-10 36 10-12m-10 36 10-12M318 64v34m-5 0h10v8h-10ZM226 64v12h14V64"
      />
    </Backdrop>
  )
}

export const LoginHeader = ({ title, subTitle }: { title: string; subTitle: string }) => (
  <View style="height-250 justify-end ph-32">
    <BuildingSite />
    <View>
      <IconLogoCircle width={48} height={48} aria-label="Quarlo" />
    </View>
    <Text role="heading" style="text-1 text-24 text-500 mt-16">
      {title}
    </Text>
    <Text style="text-2 text-14 mt-4">{subTitle}</Text>
  </View>
)
