import { LinearGradient } from 'expo-linear-gradient'
import Svg, { Circle, Path, Rect } from '@/kit/svg'
import { Button } from '@/kit/Button'
import { css, styleVariables, unit } from '@/kit/css'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'

const { colorBrand1, colorBrand4, colorBrand5, colorDanger, colorWhite } = styleVariables

/** A phone on which a message arrives. */
const Picture = () => (
  <Svg viewBox="0 0 200 120" width={unit(200)} height={unit(120)} aria-hidden>
    <Rect
      x="62"
      y="8"
      width="76"
      height="112"
      rx="12"
      fill={colorWhite}
      stroke={colorBrand4}
      strokeWidth="3"
    />
    <Rect x="90" y="15" width="20" height="4" rx="2" fill={colorBrand4} />
    <Rect x="74" y="82" width="52" height="6" rx="3" fill={colorBrand5} />
    <Rect x="74" y="96" width="36" height="6" rx="3" fill={colorBrand5} />
    <Rect x="34" y="34" width="132" height="36" rx="10" fill={colorBrand1} />
    <Path
      d="M46 58h14M49 58V51a4 4 0 0 1 8 0v7"
      stroke={colorWhite}
      strokeWidth="3"
      strokeLinecap="round"
      fill="none"
    />
    <Rect x="72" y="45" width="62" height="5" rx="2.5" fill={colorWhite} />
    <Rect x="72" y="55" width="40" height="5" rx="2.5" fill={colorWhite} fillOpacity="0.6" />
    <Circle cx="164" cy="36" r="8" fill={colorDanger} stroke={colorWhite} strokeWidth="2" />
  </Svg>
)

export const NotificationDialog = ({ onAllow, onSkip }: { onAllow: () => void; onSkip: () => void }) => (
  <LinearGradient
    colors={[colorBrand5, colorWhite]}
    style={css('mh-40 rounded-12 ph-24 pt-24 pb-12 items-center overflow-hidden')}
  >
    <Picture />
    <Text role="heading" style="text-18 text-500 mt-16">
      开启通知
    </Text>
    <Text style="text-14 text-2 text-center mt-8">第一时间接收新线索、未接来电提醒</Text>
    <View style="row full-width mt-24">
      <Button size="xxl" onPress={onAllow}>
        立即开启
      </Button>
    </View>
    <Button type="flat" onPress={onSkip} style="height-44 ph-24" textStyle="text-1">
      跳过
    </Button>
  </LinearGradient>
)
