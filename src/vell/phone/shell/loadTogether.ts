import { NO_CONNECTION } from '../noConnection'

type Load = (address: string) => Promise<void>

/** Has the browser fetch a script and keep it until it is to run. */
function fetchAhead(address: string) {
  const link = document.createElement('link')
  Object.assign(link, { rel: 'preload', as: 'script', href: address })
  document.head.append(link)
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
  // Its message reaches whoever has pressed the button that needs the file.
  const load: Load = (address) =>
    fetchAndRun(address).catch((cause: unknown) => {
      throw new Error(NO_CONNECTION, { cause })
    })
  loader.__loadBundleAsync = async (addresses) => {
    const [own = '', ...shared] = [addresses].flat()
    if (shared.length) fetchAhead(own)
    await Promise.all(shared.map(load))
    return load(own)
  }
}
