import { css } from '@/kit/css'
import { closeLayer, openLayer } from '@/kit/overlays/layers'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { maskLongNumber } from '@/services/masking'

/** Says from which phone the call will be made. It belongs to the call, and so outlives the button's screen. */
export function showCallNotice(callerPhone: string, isCallback: boolean) {
  const owner = {}
  const advice = isCallback ? '' : '，若客户电话未接通，建议您间隔5-10分钟再试'
  const text = `将使用${maskLongNumber(callerPhone)}拨打隐私号${advice}`
  openLayer({
    owner,
    life: 'app',
    persistent: true,
    label: text,
    style: 'bg-transparent items-center',
    render: () => (
      <View role="alert" style={css('mh-40 ph-20 pv-16 rounded-12', { backgroundColor: 'rgba(0,0,0,0.8)' })}>
        <Text style="text-white text-16 text-center">{text}</Text>
      </View>
    ),
  })
  return () => void closeLayer(owner)
}
