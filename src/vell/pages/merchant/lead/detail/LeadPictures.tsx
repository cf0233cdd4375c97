/*
 * Draws a wrapping row of thumbnails, each of which opens the preview on the whole list at its own
 * position.
 */
import { Image } from '@/kit/Image'
import { usePreview } from '@/kit/hooks/usePreview'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { FileRecord } from '@/services/apis/types'

/** Small pictures; a press shows one whole, with the others beside it. */
export function LeadPictures({ pictures }: { pictures: FileRecord[] }) {
  // The preview gets the same array that is mapped below, so the index of a thumbnail is also its
  // index there. Spoken labels count from 1: index 0 is read as "查看图片1".
  const { previewImage } = usePreview()
  return (
    <View style="row wrap gap-8">
      {pictures.map((picture, index) => (
        <Touchable
          key={index}
          aria-label={`查看图片${index + 1}`}
          onPress={() => void previewImage(pictures, { index })}
        >
          <Image source={picture} style="width-54 height-54 rounded-4" />
        </Touchable>
      ))}
    </View>
  )
}
