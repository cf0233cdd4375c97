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
  const load: Load = loader.__loadBundleAsync
  loader.__loadBundleAsync = async (addresses) => {
    const [own = '', ...shared] = [addresses].flat()
    if (shared.length) fetchAhead(own)
    await Promise.all(shared.map(load))
    return load(own)
  }
}
