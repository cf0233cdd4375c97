/*
 * Shows one photo uploader for each second-level category that `value` holds, with a button that
 * empties it. Categories are neither added nor removed here, and `data` serves only to look up
 * their names. Uploading and clearing both end in `setPhotos`, which replaces the photos of one
 * entry and reports the whole list.
 */
import { Button } from '@/kit/Button'
import { Field } from '@/kit/Field'
import { Modal } from '@/kit/overlays/Modal'
import { Text } from '@/kit/Text'
import { UploaderImage } from '@/kit/UploaderImage'
import { View } from '@/kit/View'
import type { FileRecord, SecondCategoryEntry, ServiceCategory } from '@/services/apis/types'
import { Farm } from '@/services/farm'
import { listOf } from '@/services/listOf'
import { categoriesOf, findCategory } from './categories'
import type { FormItemProps } from '../fields/FormItem'
import { PHONE_INSPECTION, warnOfPhoneNumbers } from '../customer/phoneNumbers'

type Props = FormItemProps<SecondCategoryEntry[]> & { data?: ServiceCategory[] | null }

const plantPress = (key: string) => Farm.plant({ key: `shop_detail_device_${key}_ck`, method: 'click' })

/** The shop's machine photos: up to eight for each category. */
export function FormZELCategoryImage({ fieldProps, value, disabled, onChange, data }: Props) {
  const entries = listOf(value)
  const categories = categoriesOf(data)

  // Finds the entry by identity, not by id, so it must come from the `entries` of the same render.
  // The others are passed on as the same objects.
  const setPhotos = (entry: SecondCategoryEntry, categoryPhotos: FileRecord[]) =>
    onChange?.({ value: entries.map((held) => (held === entry ? { ...held, categoryPhotos } : held)) })
  const clear = (entry: SecondCategoryEntry) => {
    // Counts the press itself, so a clearing that the user then cancels is counted too.
    plantPress('delete')
    return Modal.confirm({
      title: '清空后不可恢复，确认清空吗?',
      confirmText: '确认清空',
      // Empties the photos but keeps the entry, so its uploader stays on the screen.
      onConfirm: () => setPhotos(entry, []),
    })
  }

  return (
    <Field {...fieldProps} label="">
      <>
        <Text style="text-16 text-500">上传设备图片</Text>
        <Text style="text-12 text-2 mt-4">每个品类最多上传8张照片，单张不超过5M</Text>
        {entries.map((entry, index) => {
          // While `data` lacks the category the name is empty, but the row still shows and works.
          const category = findCategory(categories, entry.secondCategoryId)
          const name = category ? `${category.first.name ?? ''}-${category.second.name ?? ''}` : ''
          const photos = listOf(entry.categoryPhotos)
          return (
            <View key={entry.secondCategoryId ?? index} style="mt-16 gap-12">
              <View style="row items-center justify-between">
                <Text style="flex-1 text-14">{name}</Text>
                <Button
                  type="flat"
                  aria-label={`全部清空${name}`}
                  hitSlop={12}
                  disabled={disabled || !photos.length}
                  onPress={() => clear(entry)}
                >
                  全部清空
                </Button>
              </View>
              <UploaderImage
                value={photos}
                maxFiles={8}
                disabled={disabled}
                inspection={[PHONE_INSPECTION]}
                imageStyle="width-88 height-88"
                triggerStyle="width-88 height-88"
                aria-label={`${name}照片`}
                onChange={(change) => {
                  plantPress('upload')
                  // The warning doesn't hold the change back: it isn't awaited, and the photos are
                  // reported right after it.
                  warnOfPhoneNumbers(change.value)
                  setPhotos(entry, change.value)
                }}
              />
            </View>
          )
        })}
      </>
    </Field>
  )
}
