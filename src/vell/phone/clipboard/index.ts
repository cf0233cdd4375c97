export async function setClipboard(text: string) {
  const { setStringAsync } = await import('expo-clipboard')
  await setStringAsync(text)
}

/** An empty text when there is none, or when a browser does not let the page read it. */
export async function getClipboard() {
  const { getStringAsync } = await import('expo-clipboard')
  return getStringAsync().catch(() => '')
}
