import type { PDFDocumentProxy, PDFPageProxy } from 'pdfjs-dist'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { PdfViewProps } from './types'
import { useZoom } from './useZoom'

const loadReader = () => import('./openDocument')

/** A document, page under page. */
export function PdfView({ uri, onLoad, onError, style }: PdfViewProps) {
  const { scroller, scale, panHandlers } = useZoom()
  const [pages, setPages] = useState<PDFPageProxy[]>([])
  const tell = useEffectEvent((isLoaded: boolean) => (isLoaded ? onLoad?.() : onError?.()))

  useEffect(() => {
    let isCurrent = true
    let close: (() => unknown) | undefined
    async function load() {
      const { openDocument } = await loadReader()
      if (!isCurrent) return
      const task = openDocument(uri)
      close = () => task.destroy()
      const loaded = await pagesOf(await task.promise)
      if (!isCurrent) return
      setPages(loaded)
      tell(true)
    }
    load().catch(() => isCurrent && tell(false))
    return () => {
      isCurrent = false
      close?.()
    }
  }, [uri])

  return (
    <ScrollView ref={scroller} style={style}>
      <View {...panHandlers} style={[styles.pages, { width: `${scale * 100}%` }]}>
        {pages.map((page) => (
          <PdfPage key={page.pageNumber} page={page} scale={scale} />
        ))}
      </View>
    </ScrollView>
  )
}

const pagesOf = (document: PDFDocumentProxy) =>
  Promise.all(Array.from({ length: document.numPages }, (_, index) => document.getPage(index + 1)))

/** Sharp enough to be read, small enough for a phone's memory. */
const mostPixels = 4_000_000

function draw(canvas: HTMLCanvasElement, page: PDFPageProxy) {
  const { width, height } = page.getViewport({ scale: 1 })
  const wanted = (canvas.clientWidth * Math.max(2, window.devicePixelRatio)) / width
  const viewport = page.getViewport({ scale: Math.min(wanted, Math.sqrt(mostPixels / (width * height))) })
  canvas.width = viewport.width
  canvas.height = viewport.height
  return page.render({ canvas, viewport })
}

/** Drawn while it is near the window; a long document would fill the memory otherwise. */
function PdfPage({ page, scale }: { page: PDFPageProxy; scale: number }) {
  const canvas = useRef<HTMLCanvasElement>(null)
  const { width, height } = page.getViewport({ scale: 1 })

  useEffect(() => {
    const paper = canvas.current
    if (!paper) return
    let drawing: ReturnType<typeof draw> | undefined
    const clear = () => {
      drawing?.cancel()
      drawing = undefined
      paper.width = 0
    }
    const observer = new IntersectionObserver(
      ([entry]) => {
        if (!entry?.isIntersecting) return clear()
        drawing = drawing ?? draw(paper, page)
        drawing.promise.catch(() => undefined) // taken back when the page has left the window
      },
      { rootMargin: '100%' },
    )
    observer.observe(paper)
    return () => {
      observer.disconnect()
      clear()
    }
  }, [page, scale])

  return (
    <View style={styles.page}>
      <canvas
        ref={canvas}
        role="img"
        aria-label={`第${page.pageNumber}页`}
        style={{
          display: 'block',
          width: '100%',
          aspectRatio: `${width} / ${height}`,
          // Enlarged, the page is moved by the drag alone.
          touchAction: scale > 1 ? 'none' : undefined,
        }}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  pages: { padding: 8, gap: 8 },
  page: { backgroundColor: '#FFFFFF', boxShadow: '0 1px 4px rgba(0,0,0,0.16)' },
})
