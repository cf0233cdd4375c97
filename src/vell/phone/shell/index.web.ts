export const keepSplash = () => undefined
export const hideSplash = () => undefined

/** The link that opened the app is not followed again. */
export const restartApp = async () => location.replace(location.pathname)

/** A browser closes only the windows that a script has opened; any other is left empty. */
export function endApp() {
  window.close()
  location.replace('about:blank')
}

let stopListening: (() => void) | undefined

/** Takes the place of the handler that was there. */
export function onFatalError(handler: (error: Error) => void) {
  stopListening?.()
  const hear = ({ error }: ErrorEvent) => {
    // Notices of the browser itself come without an error and harm nothing.
    if (error instanceof Error) handler(error)
  }
  window.addEventListener('error', hear)
  stopListening = () => window.removeEventListener('error', hear)
}
