export async function setClipboard(text: string) {
  const { setStringAsync } = await import('expo-clipboard')
  if (!(await setStringAsync(text))) throw new Error('Nothing was copied')
}

/** An empty text when there is none, or when a browser does not let the page read it. */
export async function getClipboard() {
  const { getStringAsync } = await import('expo-clipboard')
  return getStringAsync().catch(() => '')
}
