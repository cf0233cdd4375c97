import { usePreview } from '@/kit/hooks/usePreview'
import { Image } from '@/kit/Image'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { FileRecord } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

/** Small photos, four to a row; a press opens them all, beginning with the pressed one. */
export function VoucherTiles({ files }: { files?: readonly (FileRecord | null)[] | null }) {
  const { previewImage } = usePreview()
  const shown = listOf(files)
  if (!shown.length) return null
  return (
    <View style="row wrap gap-8 max-width-216">
      {shown.map((file, index) => (
        <Touchable
          key={index}
          aria-label={`查看凭证${index + 1}`}
          onPress={() => previewImage(shown, { index })}
        >
          <Image
            source={file}
            resizeMode="cover"
            containerStyle="rounded-4 overflow-hidden"
            style="width-48 height-48"
          />
        </Touchable>
      ))}
    </View>
  )
}
