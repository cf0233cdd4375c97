import { Image } from '@/kit/Image'
import { defaultPicture } from '@/kit/shared/picture'

/** A machine's picture in a row; one that has none gets the app's own. */
export const MachinePicture = ({ address }: { address?: string | null }) => (
  <Image source={address} defaultSource={defaultPicture} style="width-40 height-40 rounded-4" />
)
