import * as pdfjs from 'pdfjs-dist'
import { addressOfTable } from './characterTables'

let worker: Worker | undefined

/** Brings the files that the reader asks for from among the app's own. */
class BundledFiles {
  async fetch({ filename }: { kind: string; filename: string }) {
    const address = addressOfTable(filename)
    const reply = address && (await fetch(address))
    if (!reply || !reply.ok) throw new Error(`${filename} is not in the app`)
    return new Uint8Array(await reply.arrayBuffer())
  }
}

/** Reads a document beside the page, which stays quick meanwhile. */
export function openDocument(url: string) {
  if (!worker) {
    worker = new Worker(new URL('pdfjs-dist/build/pdf.worker.mjs', window.location.href))
    pdfjs.GlobalWorkerOptions.workerPort = worker
  }
  return pdfjs.getDocument({ url, isEvalSupported: false, cMapPacked: true, BinaryDataFactory: BundledFiles })
}
