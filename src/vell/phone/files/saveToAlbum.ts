import { isAndroid, isIOS } from '../platform'
import { askInTurn } from '../permissions/questions'
import type { DownloadedFile } from './types'

/**
 * On Android into the album that the phone lists first, as agreed, when the app may read the list. There `DownloadFiles` has
 * asked for the permission: expo-media-library would ask on Android 11 and 12 too, which refuse without a question.
 */
export async function saveToAlbum({ uri }: DownloadedFile) {
  const { Album, Asset, requestPermissionsAsync, getPermissionsAsync } = await import('expo-media-library')
  if (isIOS) {
    const { granted } = await askInTurn(
      () => requestPermissionsAsync(true),
      () => getPermissionsAsync(true),
    )
    if (!granted) throw new Error('请允许保存图片到相册')
  }
  const albums = isAndroid ? await Album.getAll().catch(() => []) : []
  await Asset.create(uri, albums[0])
    .catch(() => Asset.create(uri)) // not every album takes pictures, such as that of the downloads
    .catch((cause: unknown) => {
      throw new Error('保存到相册失败，请检查手机存储空间', { cause })
    })
}
