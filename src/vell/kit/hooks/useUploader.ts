import { useLayoutEffect, useRef } from 'react'
import type { FileRecord } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { listOf } from '@/services/listOf'
import type { UploadOptions } from '@/services/upload'
import { fileKeysOf } from '../shared/keysOf'
import { useUpload } from './useUpload'

export type UploaderOptions = Omit<UploadOptions, 'withWatermark'> & {
  value?: FileRecord[] | null
  onChange?: (event: { value: FileRecord[] }) => void
  disabled?: boolean
  /** A press on a file picks another in its place; otherwise it opens the file. */
  replaceable?: boolean
}

/** The files of an uploader and what presses do to them. */
export function useUploader<Options extends UploaderOptions>(options: Options) {
  const { value, onChange, disabled, replaceable, inspection, maxFiles = 1, ...picking } = options
  const upload = useUpload({ watermarked: picking.watermarked, inspection })
  const files = listOf(value)
  const newest = useRef({ files, onChange })
  useLayoutEffect(() => void (newest.current = { files, onChange }))

  async function add(count: number, isReplacing = false) {
    // The upload itself has told what went wrong.
    const added = await upload({ ...picking, maxFiles: count }).catch(() => undefined)
    // The form may have been filled from the server meanwhile: `files` is stale then.
    const now = newest.current
    if (added) now.onChange?.({ value: isReplacing ? added : [...now.files, ...added] })
  }

  return {
    ...options,
    files,
    keys: fileKeysOf(files),
    isMax: files.length >= maxFiles,
    onAddPress: () => add(maxFiles - files.length),
    onDeletePress: (index: number) => onChange?.({ value: files.filter((_, each) => each !== index) }),
    async onFilePress(file: FileRecord) {
      if (replaceable && !disabled) return add(1, true)
      await navigate('/file-viewer', { value: [file], downloadDisabled: true })
    },
  }
}
