import type { Launch, Settings } from './types'

const options = (source: 'album' | 'camera', { isCrop, CropW, CropH, imageCount }: Settings) => ({
  mediaTypes: ['images' as const],
  // Cropped by an iPhone, a photo just taken gets a black bar (expo 41125).
  allowsEditing: isCrop && source === 'album',
  aspect: [CropW, CropH] as [number, number],
  // A photo can only be cut when it is picked alone.
  allowsMultipleSelection: !isCrop && imageCount > 1,
  selectionLimit: imageCount,
  orderedSelection: true,
})

/** Opens the phone's album or its camera, which know pictures only. */
export const launch: Launch = async (source, settings) => {
  const {
    launchCameraAsync,
    launchImageLibraryAsync,
    UIImagePickerPreferredAssetRepresentationMode: Representation,
  } = await import('expo-image-picker')
  settings.onReading() // already now: the album closes before it hands anything over, and tells nobody of it
  const open = source === 'camera' ? launchCameraAsync : launchImageLibraryAsync
  // Else iPhones give photos in a format that hardly any browser shows.
  const preferredAssetRepresentationMode = Representation.Compatible
  const { assets } = await open({ ...options(source, settings), preferredAssetRepresentationMode }).catch(
    () => {
      throw new Error(source === 'camera' ? '无法打开相机' : '无法打开相册')
    },
  )
  // One that can't be read, such as one that lies in the cloud alone, has no address (plugins/withLibraries.js).
  const read = (assets ?? []).filter(({ uri }) => uri)
  const files = read.map(({ uri, width, height, fileName, fileSize }) => ({
    uri,
    width,
    height,
    ...(fileName && { name: fileName }),
    size: fileSize || undefined, // 0 where the album doesn't know it
  }))
  return { files, others: 0, broken: (assets?.length ?? 0) - read.length }
}
