import type { FileRecord } from './apis/types'
import { request } from './request/endpoint'

const getSignedFile = request<{ fileUrl?: string }>(
  '/tolmere/v1/merchantapp/object-storage/get-signed-file-info',
)

/** A stored file with an address at which it can be seen; that ends after a while. The old one stays when none comes. */
export async function withAddress<File extends FileRecord>(file: File): Promise<File> {
  const signed = await getSignedFile({ objectKey: file.url }).catch(() => null)
  return signed?.fileUrl ? { ...file, presignedUrl: signed.fileUrl } : file
}
