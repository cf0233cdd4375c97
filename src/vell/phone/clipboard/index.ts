export async function setClipboard(text: string | Promise<string>) {
  const { setStringAsync } = await import('expo-clipboard')
  if (!(await setStringAsync(await text))) throw new Error('Nothing was copied')
}

/** An empty text when there is none, or when the phone does not let the app read it. */
export async function getClipboard() {
  const { getStringAsync } = await import('expo-clipboard')
  return getStringAsync().catch(() => '')
}
