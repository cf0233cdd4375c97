export interface Document {
  uri: string
  name: string
  /** Its media type. */
  type: string
}

/** One file of the given media types; nothing when the user backs out. */
export async function pickDocument(types: string[]): Promise<Document | undefined> {
  const { getDocumentAsync } = await import('expo-document-picker')
  const { assets } = await getDocumentAsync({ type: types, copyToCacheDirectory: true, base64: false })
  const picked = assets?.[0]
  return picked && { uri: picked.uri, name: picked.name, type: picked.mimeType ?? '' }
}
