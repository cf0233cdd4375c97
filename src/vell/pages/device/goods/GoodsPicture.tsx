import { Image } from '@/kit/Image'
import { View } from '@/kit/View'

/** A machine or model in a list; a grey square where there is no picture. */
export const GoodsPicture = ({ url }: { url?: string | null }) =>
  url ? (
    <Image source={url} containerStyle="rounded-4 overflow-hidden" style="width-80 height-80" />
  ) : (
    <View style="width-80 height-80 rounded-4 bg-fill-1" />
  )
