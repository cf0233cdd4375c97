import type { FileRecord } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { noticeKinds } from './noticeKinds'
import type { NoticeKind } from './noticeKinds'

const pictures = ['jpg', 'jpeg', 'png', 'gif', 'bmp', 'webp', 'svg']

const endOf = ({ fileName }: FileRecord) => fileName?.split('.').at(-1) ?? ''

const extensionOf = (file: FileRecord) => file.extension || endOf(file)

export const isPicture = (file: FileRecord) => pictures.includes(extensionOf(file).toLowerCase())

type Files = (FileRecord | null)[] | null | undefined

function named(kind: NoticeKind, files: FileRecord[], extensionFor: (file: FileRecord) => string) {
  return files.map((file, index) => {
    const extension = extensionFor(file)
    const title = `${noticeKinds[kind].word}确认单${files.length > 1 ? index + 1 : ''}`
    return { file, title: extension ? `${title}.${extension}` : title }
  })
}

/** What the customer signed, each file under the name that it goes by on the screen. */
export const confirmFiles = (kind: NoticeKind, files: Files) => named(kind, listOf(files), extensionOf)

/** The same for an excavator merchant. The files themselves are renamed too, except those without a name. */
export const excavatorFiles = (kind: NoticeKind, files: Files) =>
  named(kind, listOf(files), endOf).map(({ file, title }) => ({
    title,
    file: { ...file, fileName: file.fileName ? title : undefined },
  }))
