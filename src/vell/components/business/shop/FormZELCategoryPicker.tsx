/*
 * Shows the chosen categories grouped under their first level, and opens a sheet to change the
 * choice. A confirmed choice is looked up in `data` and rebuilt by `scopesOf`, which carries over
 * the photos and models already known. Models are edited on another page, whose answer comes
 * through a callback and is merged into the newest scopes. The value stays with the form; this
 * component remembers only the first filled one.
 */
import { useLayoutEffect, useRef, useState } from 'react'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Field } from '@/kit/Field'
import { useEvent } from '@/kit/hooks/useEvent'
import { IconCardFilled } from '@/kit/icons/IconCardFilled'
import { IconLabel } from '@/kit/icons/IconLabel'
import { Image } from '@/kit/Image'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { BusinessScopeEntry, SecondCategoryEntry, ServiceCategory } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { Farm } from '@/services/farm'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { categoriesOf, entriesOf, findCategory, findEntry, scopesOf, withModels } from './categories'
import { CategoryCard } from './CategoryCard'
import { CategorySelectSheet } from './CategorySelectSheet'
import type { FormItemProps } from '../fields/FormItem'

const nothingHere: number = require('./pictures/zel-category-image-empty.png')

type Props = FormItemProps<BusinessScopeEntry[]> & {
  data?: ServiceCategory[] | null
  multiple?: boolean
}

const needsMore = (
  <View style={{ width: 40, height: 16, alignItems: 'center', justifyContent: 'center' }}>
    <IconLabel width={40} height={16} style={css('absolute text-warning')} />
    <Text allowFontScaling={false} style={css('text-10 text-white', { lineHeight: 16 })}>
      待补充
    </Text>
  </View>
)

const NothingChosen = ({ kind, onPress }: { kind: string; onPress: () => void }) => (
  <View style="items-center gap-8 pv-12">
    <Image source={nothingHere} style="width-160 height-104" />
    <Text style="text-12 text-2">{`暂无内容，请选择${kind}`}</Text>
    <Button size="sm" type="secondary" onPress={onPress}>
      去选择
    </Button>
  </View>
)

/** What a shop deals in, with the photos and models of each category. */
export function FormZELCategoryPicker({
  fieldProps,
  value,
  onChange,
  disabled,
  data,
  multiple = true,
}: Props) {
  const sheet = useRef<Pick<ModalHandle, 'show'>>(null)
  const scopes = listOf(value)
  const entries = entriesOf(scopes)
  const categories = categoriesOf(data)
  const latest = useRef(scopes)
  // `onResult` runs after a visit to another page, when the `scopes` of its own render may be out
  // of date. Through this ref it merges into the current ones, so changes made meanwhile aren't
  // undone.
  useLayoutEffect(() => void (latest.current = scopes))

  // A category that is taken out and chosen again gets back what it had.
  const [atFirst, setAtFirst] = useState<SecondCategoryEntry[]>()
  // Setting state while rendering makes React render again at once, and `!atFirst` stops it after
  // one time. It waits for a filled value, since the form may start out empty; later values don't
  // replace it.
  if (!atFirst && scopes.length) setAtFirst(entries)

  const choose = () => {
    // The press is counted even when the field is disabled; only the sheet stays shut.
    Farm.plant({ key: 'shop_detail_category_select_ck', method: 'click' })
    if (!disabled) sheet.current?.show()
  }
  // Lets other parts of the app open the sheet by this event, under the same rules as a press.
  useEvent('pick:merchant-category', choose)

  const openModels = (entry: SecondCategoryEntry, name: string) => {
    // The page writes the chosen models into this record.
    const secondCategory = { ...entry, name }
    // Reads the record only when the page calls back, so it sees what was written there. The copy
    // keeps those writes out of the form's value until then, and since `withModels` takes nothing
    // but `modelRangeList`, the added `name` doesn't get into the value.
    const onResult = () => onChange?.({ value: withModels(latest.current, secondCategory) })
    void navigate('/merchant/manage/category', { secondCategory, onResult })
  }

  // True for a first-level category that is among the scopes but has nothing under it, such as `{
  // firstCategoryId: 3, secondCategoryInfoList: null }`. One that isn't among the scopes at all
  // gives false and gets no mark.
  const isEmpty = ({ id }: ServiceCategory) =>
    scopes.some(
      ({ firstCategoryId, secondCategoryInfoList }) =>
        isSameId(firstCategoryId, id) && !listOf(secondCategoryInfoList).length,
    )
  // An entry whose id the tree doesn't know becomes an empty list, which `flatMap` drops, so the
  // sheet gets only categories that it can show.
  const chosen = entries.flatMap((entry) => findCategory(categories, entry.secondCategoryId)?.second ?? [])

  return (
    <Field {...fieldProps} label="">
      <>
        {scopes.map(({ firstCategoryId, secondCategoryInfoList }, index) => {
          const name = listOf(data).find(({ id }) => isSameId(id, firstCategoryId))?.name ?? ''
          const held = listOf(secondCategoryInfoList)
          return (
            <View key={firstCategoryId ?? index} style={css('gap-12', index > 0 && 'mt-20')}>
              <View style="row items-center gap-4">
                <IconCardFilled width={20} height={20} style={css('text-primary')} />
                <Text role="heading" style="text-16 text-500">
                  {name}
                </Text>
              </View>
              {held.length ? (
                <View style="row wrap justify-between gap-12">
                  {held.map((entry, at) => {
                    const entryName = findCategory(categories, entry.secondCategoryId)?.second.name ?? ''
                    return (
                      <CategoryCard
                        key={entry.secondCategoryId ?? at}
                        name={entryName}
                        entry={entry}
                        onModelsPress={() => openModels(entry, entryName)}
                      />
                    )
                  })}
                </View>
              ) : (
                <NothingChosen kind={`具体${name}类型`} onPress={choose} />
              )}
            </View>
          )
        })}
        {scopes.length ? null : <NothingChosen kind="经营品类" onPress={choose} />}
        <CategorySelectSheet
          ref={sheet}
          title="选择品类"
          multiple={multiple}
          data={listOf(data).map((first) => (isEmpty(first) ? { ...first, mark: needsMore } : first))}
          value={chosen}
          hasPhotos={({ id }) => listOf(findEntry(entries, id)?.categoryPhotos).length > 0}
          onConfirm={(event) => {
            const picked = event.value.flatMap(({ id }) => findCategory(categories, id) ?? [])
            // The order of the lists matters: what the form holds now wins over what it held at
            // first. Scopes are built from the picked categories alone, so a first-level group
            // with none picked disappears from the value.
            onChange?.({ value: scopesOf(picked, entries, atFirst ?? []) })
          }}
        />
      </>
    </Field>
  )
}
