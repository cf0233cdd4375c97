type Size = { width: number; height: number }

/** Chromium's browsers, WeChat's too, unpack a JPEG at any number of eighths of its size. */
async function readJpeg(file: Blob, { width, height }: Size, share: number) {
  const eighths = Math.ceil(8 * share)
  const [desiredWidth, desiredHeight] = [width, height].map((side) => Math.ceil((side * eighths) / 8))
  const decoder = new ImageDecoder({ data: file.stream(), type: file.type, desiredWidth, desiredHeight })
  const { image } = await decoder.decode().finally(() => decoder.close())
  return createImageBitmap(image).finally(() => image.close())
}

/**
 * Unpacks a picture for drawing, with hardly more pixels on its longest side than are needed: the whole of a large photo
 * takes 430 MB, and the browser may end the page. Whoever gets it closes it.
 */
export async function unpack(file: Blob, size: Size, longest: number) {
  const share = longest / Math.max(size.width, size.height)
  if (share >= 1) return createImageBitmap(file)
  const side = size.width > size.height ? 'resizeWidth' : 'resizeHeight'
  const readAny = () => createImageBitmap(file, { [side]: longest, resizeQuality: 'high' })
  // Other browsers have an `ImageDecoder` that heeds no size.
  const isQuick = file.type === 'image/jpeg' && /Chrome\//.test(navigator.userAgent)
  // Some photos are called a JPEG and are none.
  return isQuick ? readJpeg(file, size, share).catch(readAny) : readAny()
}
