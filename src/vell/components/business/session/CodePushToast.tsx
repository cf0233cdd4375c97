import { css } from '@/kit/css'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { useStore } from '@/services/store'

/** How far the download of an update has come. */
export function CodePushToast() {
  const { showCodePushProgress, downloadProgress } = useStore().state
  if (!showCodePushProgress) return null
  return (
    <View
      pointerEvents="none"
      role="status"
      style={css('absolute self-center width-180 bottom-100 pv-8 rounded-4', {
        backgroundColor: 'rgba(0,0,0,0.7)',
      })}
    >
      <Text style="text-white text-center text-din">{`下载更新中... ${downloadProgress.toFixed(2)}%`}</Text>
    </View>
  )
}
