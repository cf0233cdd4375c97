import { getDocumentAsync } from 'expo-document-picker' // at once: Safari opens a file dialog only within the press

export interface Document {
  uri: string
  name: string
  /** Its media type. */
  type: string
}

/** One file of the given media types; nothing when the user backs out. */
export async function pickDocument(types: string[]): Promise<Document | undefined> {
  const picking = getDocumentAsync({ type: types, copyToCacheDirectory: true, base64: false })
  const { assets } = await picking.catch((cause: unknown) => {
    throw new Error('无法读取文件', { cause })
  })
  const picked = assets?.[0]
  return picked && { uri: picked.uri, name: picked.name, type: picked.mimeType ?? '' }
}
