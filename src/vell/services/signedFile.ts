import type { FileRecord } from './apis/types'
import { request } from './request/endpoint'

const getSignedFile = request<{ fileUrl?: string }>(
  '/tolmere/v1/merchantapp/object-storage/get-signed-file-info',
)

/** A stored file with a new address, which shows it for a while. It keeps the old one when the server gives none. */
export async function withAddress<File extends FileRecord>(file: File): Promise<File> {
  const signed = await getSignedFile({ objectKey: file.url }).catch(() => null)
  return signed?.fileUrl ? { ...file, presignedUrl: signed.fileUrl } : file
}
