import { NO_CONNECTION, OUTDATED } from '../noConnection'

type Load = (address: string) => Promise<void>

/** Has the browser fetch a script and keep it until it is to run. */
function fetchAhead(address: string) {
  const link = document.createElement('link')
  Object.assign(link, { rel: 'preload', as: 'script', href: address })
  document.head.append(link)
}

const loading = new Set<string>()
/** Missing files in whose place the server has sent its start page. */
const pages = new Set<string>()

/** The browser takes such a page for a script that fails at its first letter, and for loaded. */
function noticePage(event: ErrorEvent) {
  if (!loading.has(event.filename)) return
  pages.add(event.filename)
  event.stopImmediatePropagation() // no fault of the app
}

/** Whether the server is there and the file is not: since an update it has others. */
async function isGone(file: string) {
  if (pages.has(file)) return true
  const limit = new AbortController()
  setTimeout(() => limit.abort(), 5000) // a weak network may never answer
  const question = { method: 'HEAD', cache: 'no-store', signal: limit.signal } as const
  const reply = await fetch(file, question).catch(() => undefined)
  if (!reply?.ok) return reply?.status === 404 || reply?.status === 410
  return /html/.test(reply.headers.get('content-type') ?? '')
}

/**
 * A screen's file may share widgets with others, which stand in files of their own (scripts/metro/ownChunks.js). All
 * travel side by side, and the screen's own runs last: without its widgets it must not seem to be there.
 */
export function loadTogether() {
  const loader = globalThis as unknown as {
    __loadBundleAsync: (addresses: string | string[]) => Promise<void>
  }
  const fetchAndRun: Load = loader.__loadBundleAsync
  const load: Load = async (address) => {
    const file = new URL(address, location.href).href
    loading.add(file)
    try {
      await fetchAndRun(address)
      if (pages.has(file)) throw new Error(`A page came for ${address}`)
    } catch (cause) {
      // Its message reaches whoever has pressed the button that needs the file.
      throw new Error((await isGone(file)) ? OUTDATED : NO_CONNECTION, { cause })
    } finally {
      loading.delete(file)
    }
  }
  window.addEventListener('error', noticePage, true)
  loader.__loadBundleAsync = async (addresses) => {
    const [own = '', ...shared] = [addresses].flat()
    if (shared.length) fetchAhead(own)
    await Promise.all(shared.map(load))
    return load(own)
  }
}
