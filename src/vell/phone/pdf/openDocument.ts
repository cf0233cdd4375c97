import * as pdfjs from 'pdfjs-dist/legacy/build/pdf.mjs' // the other build needs browsers of the last months
import openjpeg from 'pdfjs-dist/wasm/openjpeg.wasm'
import { addressOfTable } from './characterTables'

let reader: { worker: pdfjs.PDFWorker; lost: Promise<never> } | undefined

/** Brings the files that the reader asks for from among the app's own. */
class BundledFiles {
  async fetch({ filename }: { kind: string; filename: string }) {
    // Scanned papers may hold pictures in the format JPEG 2000, which browsers can't read.
    const address = filename === 'openjpeg.wasm' ? String(openjpeg) : addressOfTable(filename)
    const reply = address && (await fetch(address))
    if (!reply || !reply.ok) throw new Error(`${filename} is not in the app`)
    return new Uint8Array(await reply.arrayBuffer())
  }
}

/** One for all documents. When its file gets lost on a weak network, the next document starts another. */
function startReader() {
  const port = new Worker(new URL('./pdf.worker', window.location.href))
  const lost = new Promise<never>((_, reject) =>
    port.addEventListener('error', () => {
      reader = undefined
      reject(new Error('The reader of documents is lost'))
    }),
  )
  return { worker: pdfjs.PDFWorker.create({ port }), lost }
}

/** Reads a document beside the page, which stays quick meanwhile. */
export function openDocument(url: string) {
  const { worker, lost } = (reader ??= startReader())
  const task = pdfjs.getDocument({
    url,
    worker,
    isEvalSupported: false,
    cMapPacked: true,
    BinaryDataFactory: BundledFiles,
  })
  return { promise: Promise.race([task.promise, lost]), destroy: () => task.destroy() }
}
