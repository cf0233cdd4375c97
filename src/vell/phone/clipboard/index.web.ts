/** Within the press itself: Safari takes a text only there, be it one that is still to come. */
export async function setClipboard(text: string | Promise<string>) {
  if (typeof text === 'string') return navigator.clipboard.writeText(text)
  const content = text.then((known) => new Blob([known], { type: 'text/plain' }))
  await navigator.clipboard.write([new ClipboardItem({ 'text/plain': content })])
}

/** An empty text when there is none, or when the browser does not let the page read it. */
export const getClipboard = async () => navigator.clipboard.readText().catch(() => '')
