import { decodeQR } from 'qr/decode.js'

/** What the camera view asks for in a browser that reads no codes itself; the view's own stand-in needs a network. */
class QrDetector {
  private canvas = document.createElement('canvas')

  async detect(picture: ImageBitmap) {
    const { width, height } = picture
    Object.assign(this.canvas, { width, height })
    const pen = this.canvas.getContext('2d', { willReadFrequently: true })
    pen?.drawImage(picture, 0, 0)
    const image = pen?.getImageData(0, 0, width, height)
    try {
      if (!image) return []
      const rawValue = decodeQR(image, { timeLimit: 100 })
      return [
        { format: 'qr_code', rawValue, boundingBox: new DOMRect(0, 0, width, height), cornerPoints: [] },
      ]
    } catch {
      return [] // no code in this picture
    }
  }
}

const browser = globalThis as { BarcodeDetector?: unknown }
browser.BarcodeDetector ??= QrDetector
