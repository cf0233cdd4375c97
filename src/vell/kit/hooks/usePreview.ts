import { navigate } from '@/services/context'
import { listOf } from '@/services/listOf'
import type { PictureRecord } from '../shared/picture'

/** Opens pictures over the whole screen, at the one with the given index. */
async function previewImage(
  pictures: readonly (PictureRecord | null)[] | null | undefined,
  { index = 0 }: { index?: number } = {},
) {
  await navigate('/file-viewer', { value: listOf(pictures), index, downloadDisabled: true, title: '' })
}

export const usePreview = () => ({ previewImage })
