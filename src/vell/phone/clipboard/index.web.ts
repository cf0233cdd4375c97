/** Within the press itself: Safari takes a text only there. */
export const setClipboard = async (text: string) => navigator.clipboard.writeText(text)

/** An empty text when there is none, or when the browser does not let the page read it. */
export const getClipboard = async () => navigator.clipboard.readText().catch(() => '')
