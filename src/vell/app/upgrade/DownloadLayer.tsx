import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { DownloadProgress } from '@/services/appUpgrade'

/** Lies over the upgrade screen while a download runs; its card leaves the middle to what a toast says. */
export const DownloadLayer = ({ progress, bytesWritten, contentLength }: DownloadProgress) => (
  <View
    style={css('absolute top-0 bottom-0 left-0 right-0 items-center justify-center', {
      backgroundColor: 'rgba(0,0,0,0.5)',
    })}
  >
    <Card style="mh-0 mt-200 pa-20 rounded-12">
      <Text role="heading" style="text-1 text-17 text-500 text-center">
        正在下载更新
      </Text>
      <View
        role="progressbar"
        aria-valuenow={progress}
        style="width-256 height-8 mt-16 rounded-4 bg-brand-5 overflow-hidden"
      >
        <View style={css('height-8 rounded-4 bg-primary', { width: `${progress}%` })} />
      </View>
      <View style="row justify-between mt-8">
        <Text style="text-primary text-13 text-500">{progress}%</Text>
        <Text style="text-2 text-13 text-din">{`${bytesWritten}/${contentLength} KB`}</Text>
      </View>
    </Card>
  </View>
)
