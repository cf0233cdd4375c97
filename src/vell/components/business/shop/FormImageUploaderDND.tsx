/*
 * Renders a controlled form field of photos in a grid, where the user adds, previews, deletes and
 * reorders them. The photos are held in `value` alone: each change builds a new list and hands it
 * to `onChange`, and the grid shows it once the form passes it back. An upload takes time, so its
 * result is joined to the list of the latest render, read from a ref, and not to the list that was
 * there at the press.
 */
import { useLayoutEffect, useRef } from 'react'
import { Button } from '@/kit/Button'
import { css, unit } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { DraggableGrid } from '@/kit/DraggableGrid'
import { Field } from '@/kit/Field'
import { usePreview } from '@/kit/hooks/usePreview'
import { useUpload } from '@/kit/hooks/useUpload'
import { IconAdd } from '@/kit/icons/IconAdd'
import { Image } from '@/kit/Image'
import { DeleteBadge } from '@/kit/DeleteBadge'
import { fileKeysOf } from '@/kit/shared/keysOf'
import { View } from '@/kit/View'
import type { FileRecord } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { showFailure } from '@/services/overlays'
import type { UploadConfigs, UploadOptions } from '@/services/upload'
import type { FormItemProps } from '../fields/FormItem'

type Props = FormItemProps<FileRecord[]> & {
  maxFiles?: number
  watermarked?: boolean
  uploadConfigs?: UploadConfigs
  inspection?: string[]
  /** Takes the place of the app's own upload. */
  onUpload?: (options: UploadOptions) => Promise<FileRecord[]>
  onPreview?: unknown
  /** Lets the form stop the page from scrolling until the photo is released. */
  onDragStart?: (photo: FileRecord) => void
  onDragRelease?: (photos: FileRecord[]) => void
  sources?: UploadOptions['sources']
  style?: StylePart
}

/**
 * The add button is placed by hand in the next free cell: with 4 photos it stands in column 4 % 3
 * = 1 of row floor(4 / 3) = 1. Being absolute it adds no height, so the wrapper's `minHeight`
 * reserves 2 rows for it.
 */
const columns = 3

/** Photos in an order that the user drags them into. */
export function FormImageUploaderDND({
  fieldProps,
  value,
  onChange,
  disabled,
  placeholder,
  maxFiles = 1,
  watermarked = false,
  uploadConfigs,
  inspection = [],
  onUpload,
  onPreview,
  onDragStart,
  onDragRelease,
  sources = ['photo', 'camera'],
  style,
  'aria-label': label = '图片',
  ref,
  ...settings
}: Props) {
  const upload = useUpload({ watermarked, uploadConfigs, inspection })
  const { previewImage } = usePreview()
  const photos = listOf(value)
  const keys = fileKeysOf(photos)
  const canAdd = !disabled && photos.length < maxFiles
  // The cell is 16 larger than the tile of 88, which leaves the gap between photos.
  const cell = unit(104)
  const report = (next: FileRecord[]) => onChange?.({ value: next })
  const newest = useRef({ photos, report })
  // Has no dependency list on purpose: it runs after each commit, so `newest` can't fall behind
  // `value`.
  useLayoutEffect(() => void (newest.current = { photos, report }))

  const add = async () => {
    // `settings` comes first so that the two values after it win. The limit passed on is what is
    // left: with `maxFiles` 9 and 4 photos, 5 more.
    const options = { ...settings, sources, maxFiles: maxFiles - photos.length }
    const uploading = onUpload ? onUpload(options) : upload({ ...options, watermarked })
    // A failed upload resolves to undefined here, and the check on `added` below then leaves the
    // value as it is.
    const added = await uploading.catch((error: unknown) => {
      // The app's own upload shows its failures itself.
      if (onUpload) showFailure(error)
    })
    // The form may have been filled from the server meanwhile.
    const now = newest.current
    if (added) now.report([...now.photos, ...added])
  }

  return (
    <Field {...fieldProps}>
      <>
        <View
          style={css({ minHeight: canAdd ? (Math.floor(photos.length / columns) + 1) * cell : 0 }, style)}
        >
          <DraggableGrid
            data={photos}
            keyExtractor={(_, index) => keys[index] ?? ''}
            columns={columns}
            cellSize={cell}
            disabled={disabled}
            labelOf={(_, index) => `${label}${index + 1}`}
            onItemPress={(photo) => previewImage([photo])}
            onDragStart={onDragStart}
            onDragRelease={(ordered) => {
              // The form hears of the release before it gets the new order.
              onDragRelease?.(ordered)
              report(ordered)
            }}
            renderItem={(photo, index) => (
              <View style={styles.tile}>
                <Image source={photo} style="width-88 height-88 rounded-4" />
                {disabled ? null : (
                  <DeleteBadge onPress={() => report(photos.filter((_, at) => at !== index))} />
                )}
              </View>
            )}
          />
          {canAdd ? (
            <Button
              type="flat"
              aria-label={`上传${label}`}
              style={css(styles.tile, 'absolute bg-brand-5', {
                left: (photos.length % columns) * cell,
                top: Math.floor(photos.length / columns) * cell,
              })}
              onPress={add}
            >
              <IconAdd width={32} height={32} style={css('text-primary')} />
            </Button>
          ) : null}
        </View>
      </>
    </Field>
  )
}

const styles = css.create({
  tile: 'width-88 height-88 rounded-4 bg-light-grey items-center justify-center',
})
