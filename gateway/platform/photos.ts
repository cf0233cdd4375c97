import type { FileRecord } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { Caller } from '../caller'
import { picture } from './pictures'

/** A photo of the seed, drawn as a sign. */
export const drawnPhoto = (icon: string): FileRecord => ({
  url: picture.icon(icon, '5b6b82'),
  fileName: `${icon}.svg`,
  extension: 'svg',
})

/** Photos as the app gets them: drawn ones stand at the gateway's own address. */
export const shownPhotos = (caller: Caller, files?: readonly FileRecord[] | null): FileRecord[] =>
  listOf(files).map((file) => {
    if (!file.url?.startsWith('/pictures/')) return file
    const address = caller.address(file.url)
    return { ...file, url: address, presignedUrl: address }
  })
