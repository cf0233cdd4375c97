/** Lets the views that show `key` find the picture on this phone, so that it need not be fetched. */
export async function keepPicture(uri: string, key: string) {
  const { Image } = await import('expo-image')
  await Image.writeToCacheAsync(uri, key)
}
