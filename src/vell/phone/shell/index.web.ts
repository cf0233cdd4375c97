export const keepSplash = () => undefined
export const hideSplash = () => undefined

/** The link that opened the app is not followed again. */
export const restartApp = async () => location.replace(location.pathname)

/** A browser closes only the windows that a script has opened; any other is left empty. */
export function endApp() {
  window.close()
  location.replace('about:blank')
}

/** The build's folder of scripts, or what the development server sends. Extensions call some of theirs "….bundle.js". */
const isOwn = (file: string) => file.startsWith(location.origin) && /\/_expo\/|\.bundle\b/.test(file)

let stopListening: (() => void) | undefined

/** Takes the place of the handler that was there. */
export function onFatalError(handler: (error: Error) => void) {
  stopListening?.()
  const hear = ({ error, filename }: ErrorEvent) => {
    // The browser's own messages come without an error. Extensions, and browsers such as WeChat's, run scripts of their
    // own in the page. Neither harms the app.
    if (error instanceof Error && isOwn(filename)) handler(error)
  }
  window.addEventListener('error', hear)
  stopListening = () => window.removeEventListener('error', hear)
}
