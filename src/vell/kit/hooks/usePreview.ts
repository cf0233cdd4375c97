import { context } from '@/services/context'
import type { PictureRecord } from '../parts/picture'

/** Opens pictures over the whole screen, at the one with the given index. */
async function previewImage(pictures: readonly PictureRecord[], { index = 0 }: { index?: number } = {}) {
  const { navigation } = await context()
  navigation.navigate('/file-viewer', { value: pictures, index, downloadDisabled: true, title: '' })
}

export const usePreview = () => ({ previewImage })
