// The pages' side of the talk with the app.
const listeners = new Set()

/** In a phone's web view the system hands messages over, in a browser the window around the frame. */
function send(type, data) {
  const text = JSON.stringify({ type, data })
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text)
  else if (window.parent !== window) window.parent.postMessage(text, '*')
}

/** The app calls this by name. Line feeds travel in a form of their own. */
window.NATIVE_MESSAGE_EVENT_LISTENER = (text) => {
  const message = JSON.parse(text.replaceAll('%ABCDEFG%', '\\n'))
  for (const listener of [...listeners]) listener(message)
}

window.addEventListener('message', ({ source, data }) => {
  if (source === window.parent && typeof data === 'string') window.NATIVE_MESSAGE_EVENT_LISTENER(data)
})

/** The answer to a request; nothing when the app stays silent for as long as `patience` says. */
function ask(type, data, patience = 120_000) {
  return new Promise((resolve) => {
    const finish = (answer) => {
      clearTimeout(timer)
      listeners.delete(listener)
      resolve(answer)
    }
    const listener = (message) => message.type === type && finish(message.data)
    const timer = setTimeout(finish, patience)
    listeners.add(listener)
    send(type, data)
  })
}

/** Older screens hand their values over by message, newer ones in the address. */
async function readParams() {
  const isInApp = window.parent !== window || window.ReactNativeWebView
  const given = isInApp ? await ask('getRouteParams', undefined, 5000) : { nativeTitle: ' ' }
  return { ...given, ...Object.fromEntries(new URLSearchParams(location.search)) }
}

const params = readParams()

window.bridge = { send, ask, params, listen: (listener) => listeners.add(listener) }

send('setTitle', document.title)
send('setPathname', location.pathname)

// Without a bar of the app's own the page brings one.
document.addEventListener('DOMContentLoaded', async () => {
  const bar = document.querySelector('#bar')
  bar.querySelector('button').onclick = () => send('back')
  bar.style.paddingTop = `${localStorage.getItem('safeAreaInsetsTop') ?? 0}px`
  bar.hidden = Boolean((await params).nativeTitle)
})
