import { useImperativeHandle, useRef, useState } from 'react'
import type { ReactNode, Ref } from 'react'
import { Badge } from '@/kit/Badge'
import { Button } from '@/kit/Button'
import { CategoryPickerCommon } from '@/kit/CategoryPickerCommon'
import type { CategoryRowProps } from '@/kit/CategoryPickerCommon'
import { css } from '@/kit/css'
import { IconCheck } from '@/kit/icons/IconCheck'
import { IconClose } from '@/kit/icons/IconClose'
import { Image } from '@/kit/Image'
import { Modal } from '@/kit/overlays/Modal'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { ChoiceMark } from '@/kit/ChoiceMark'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { ServiceCategory } from '@/services/apis/types'
import { Farm } from '@/services/farm'
import { isSameId } from '@/services/isSameId'

const standIn: number = require('./pictures/zel-category-default.png')

const plant = (key: string, params?: object) =>
  Farm.plant({ key: `shop_detail_category_select_${key}_ck`, method: 'click', params })

/** A row of the second level, with its picture. */
export function LastItem({ item, value, multiple, onChange }: CategoryRowProps<ServiceCategory>) {
  const isChosen = value.some(({ id }) => isSameId(id, item.id))
  const press = () => {
    plant('type', item)
    onChange({ value: item, item })
  }
  return (
    <Touchable
      role={multiple ? 'checkbox' : 'radio'}
      aria-checked={isChosen}
      aria-label={item.name ?? undefined}
      style="row items-center gap-8 pv-8 border-bottom-0.5 border-line-1"
      onPress={press}
    >
      <Image
        source={item.url?.startsWith('http') ? item.url : standIn}
        placeholder={standIn}
        defaultSource={standIn}
        style="width-48 height-48 rounded-4"
      />
      <Text style="flex-1 text-14">{item.name}</Text>
      {multiple ? (
        <ChoiceMark isChecked={isChosen} />
      ) : isChosen ? (
        <IconCheck width={20} height={20} style={css('text-primary')} />
      ) : null}
    </Touchable>
  )
}

type Props = {
  ref?: Ref<Pick<ModalHandle, 'show'>>
  title?: string
  multiple?: boolean
  data: (ServiceCategory & { mark?: ReactNode })[]
  /** The chosen categories of the second level; a new list is the new start. */
  value: ServiceCategory[]
  /** Whether taking the category out would lose its photos. */
  hasPhotos: (category: ServiceCategory) => boolean
  onConfirm: (event: { value: ServiceCategory[] }) => void
}

/** Chooses categories. Nothing changes until "保存"; any other way out forgets what was ticked. */
export function CategorySelectSheet({
  ref,
  title,
  multiple = true,
  data,
  value,
  hasPhotos,
  onConfirm,
}: Props) {
  const sheet = useRef<ModalHandle>(null)
  const [draft, setDraft] = useState<ServiceCategory[]>()
  const chosen = draft ?? value
  useImperativeHandle(ref, () => ({ show: () => sheet.current?.show() }))

  const close = () => {
    plant('cancel')
    sheet.current?.hide()
  }
  const save = () => {
    plant('save')
    onConfirm({ value: chosen })
    sheet.current?.hide()
  }
  const toggle = (category: ServiceCategory) => {
    const others = chosen.filter(({ id }) => !isSameId(id, category.id))
    if (others.length === chosen.length) return setDraft(multiple ? [...chosen, category] : [category])
    if (!hasPhotos(category)) return setDraft(others)
    return Modal.confirm({
      title: '对应品类设备照片也将同步删除，你确定吗？',
      confirmText: '确定删除',
      cancelText: '暂不删除',
      onConfirm: () => setDraft(others),
    })
  }

  return (
    <Modal.Bottom
      ref={sheet}
      label={title}
      gestureDisabled
      childrenStyle="flex-1 height-700 max-height-90%"
      onHide={() => setDraft(undefined)}
    >
      <View style="height-52 items-center justify-center border-bottom-0.5 border-line-1">
        <Text role="heading" style="text-16 text-500">
          {title}
        </Text>
        <Touchable aria-label="关闭" style="absolute right-0 top-0 pa-16" onPress={close}>
          <IconClose width={20} height={20} style={css('text-3')} />
        </Touchable>
      </View>
      <CategoryPickerCommon
        data={data}
        value={chosen}
        multiple={multiple}
        labelKey="name"
        valueKey="id"
        childrenKey="subNode"
        LastItem={LastItem}
        onChange={({ item }) => toggle(item)}
      />
      <View style="border-top-0.5 border-line-1 ph-16 pt-12 pb-16 gap-12">
        {chosen.length ? (
          <View style="row gap-8">
            <Text style="text-14 text-2">已选</Text>
            <ScrollArea style="flex-1 max-height-72" contentContainerStyle="row wrap gap-8">
              {chosen.map((category) => (
                <Touchable
                  key={category.id}
                  aria-label={`移除${category.name ?? ''}`}
                  onPress={() => toggle(category)}
                >
                  <Badge color="purple" Icon={IconClose}>
                    {category.name}
                  </Badge>
                </Touchable>
              ))}
            </ScrollArea>
          </View>
        ) : null}
        <View style="row items-center">
          <Text style="flex-1 text-14">
            {chosen.length ? (
              <>
                已选<Text style="text-14 text-primary">{chosen.length}</Text>个品类
              </>
            ) : null}
          </Text>
          <Button size="xl" style="min-width-170" disabled={!chosen.length} onPress={save}>
            保存
          </Button>
        </View>
      </View>
    </Modal.Bottom>
  )
}
