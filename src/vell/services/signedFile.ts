import type { FileRecord } from './apis/types'
import { listOf } from './listOf'
import { request } from './request/endpoint'
import { sleep } from './sleep'

const getSignedFile = request<{ fileUrl?: string }, { objectKey: string }>(
  '/tolmere/v1/merchantapp/object-storage/get-signed-file-info',
  'post',
  { writes: false },
)

/** A stored file with a new address, which shows it for a while. It keeps the old one when the server gives none. */
export async function withAddress<File extends FileRecord>(file: File): Promise<File> {
  const signed = await getSignedFile({ objectKey: file.url }).catch(() => null)
  return signed?.fileUrl ? { ...file, presignedUrl: signed.fileUrl } : file
}

/** Longest wait for the new addresses of a draft, in milliseconds: it can be edited without its photos. */
const patience = 3000

/** The photos of a draft with new addresses, since the old ones expire. */
export async function withAddresses(files: FileRecord[] | null | undefined) {
  const kept = listOf(files)
  return Promise.race([Promise.all(kept.map(withAddress)), sleep(patience).then(() => kept)])
}

const SIGNATURE = /[?&](?:Expires|OSSAccessKeyId|Signature|security-token|x-oss-(?!process)[\w-]+)=[^&#]*/gi

/** What stays the same in a file's address however often it is signed anew. */
export const lastingAddress = (address: string) => address.replace(SIGNATURE, '')
