import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { IconCarColorful } from '@/kit/icons/IconCarColorful'
import { Image } from '@/kit/Image'
import { DeleteBadge } from '@/kit/DeleteBadge'
import { fileKeysOf } from '@/kit/shared/keysOf'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { FileRecord } from '@/services/apis/types'

type Props = { photoUrls: FileRecord[]; onDeletePress: (index: number) => void }

/** The photos of the loaded vehicle. */
export function ImageCard({ photoUrls, onDeletePress }: Props) {
  const keys = fileKeysOf(photoUrls)
  return (
    <Card style="gap-12">
      <Text style="text-14 text-500">{`照片预览，已上传${photoUrls.length}张`}</Text>
      <View style="row wrap gap-12">
        {photoUrls.length ? (
          photoUrls.map((photo, index) => (
            <View key={keys[index]}>
              <Image zoomable source={photo} style="width-48 height-48 rounded-4" />
              <DeleteBadge onPress={() => onDeletePress(index)} />
            </View>
          ))
        ) : (
          <View style="width-48 height-48 rounded-4 bg-fill-1 items-center justify-center">
            <IconCarColorful width={36} height={20} style={css('opacity-0.6')} />
          </View>
        )}
      </View>
    </Card>
  )
}
