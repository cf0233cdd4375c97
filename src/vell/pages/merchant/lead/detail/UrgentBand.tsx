import { LinearGradient } from 'expo-linear-gradient'
import { css } from '@/kit/css'
import { IconWarningColorful } from '@/kit/icons/IconWarningColorful'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'

/** The customer is in a hurry. */
export const UrgentBand = () => (
  <LinearGradient
    colors={['#FA3B29', '#FF8F6A']}
    start={{ x: 0, y: 0 }}
    end={{ x: 1, y: 0 }}
    style={css('row items-center gap-12 mh-12 mt-12 ph-12 pv-8 rounded-4')}
  >
    <IconWarningColorful width={36} height={36} />
    <View>
      <Text style="text-16 text-500 text-white">此线索客户加急</Text>
      <Text style="text-12 text-white opacity-0.7">请立即联系</Text>
    </View>
  </LinearGradient>
)
