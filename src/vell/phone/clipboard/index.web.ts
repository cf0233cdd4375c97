async function write(text: string | Promise<string>) {
  if (typeof text === 'string') return navigator.clipboard.writeText(text)
  const content = text.then((known) => new Blob([known], { type: 'text/plain' }))
  await navigator.clipboard.write([new ClipboardItem({ 'text/plain': content })])
}

/** The older way, which browsers such as WeChat's still allow. */
function copySelected(text: string) {
  const focused = document.activeElement
  const field = document.createElement('textarea')
  field.value = text
  field.readOnly = true // no keyboard
  document.body.append(field)
  field.select()
  const isCopied = document.execCommand('copy')
  field.remove()
  if (focused instanceof HTMLElement) focused.focus()
  if (!isCopied) throw new Error('Nothing was copied')
}

/** Within the press itself: Safari takes a text only there, be it one that is still to come. */
export const setClipboard = (text: string | Promise<string>) =>
  write(text).catch(async () => copySelected(await text))

/** An empty text when there is none, or when the browser does not let the page read it. */
export async function getClipboard() {
  try {
    return await navigator.clipboard.readText()
  } catch {
    return ''
  }
}
