import { useImperativeHandle, useRef, useState } from 'react'
import type { ReactNode, Ref } from 'react'
import { listOf } from '@/services/listOf'
import { Animator } from './Animator'
import type { AnimatorHandle } from './Animator'
import { css } from './css'
import type { StylePart } from './css'
import { IconCheck } from './icons/IconCheck'
import { read, readText } from './shared/read'
import { Text } from './Text'
import { Touchable } from './Touchable'
import { View } from './View'

export type CheckListHandle = {
  /** Goes up one level. */
  back(): void
}

export type CheckListProps<Item extends object> = {
  ref?: Ref<CheckListHandle>
  data?: readonly Item[] | null
  /** The chosen path: a record for each level chosen so far. */
  selectedData?: readonly Item[] | null
  labelKey?: string
  valueKey?: string
  childrenKey?: string
  renderLabel?: (item: Item) => ReactNode
  onChange?: (path: Item[]) => void
  style?: StylePart
  itemStyle?: StylePart
}

const none: never[] = []

/** A list that goes down a tree level by level and tells the chosen path. */
export function CheckList<Item extends object>({
  ref,
  data,
  selectedData,
  labelKey = 'label',
  valueKey = 'value',
  childrenKey = 'children',
  renderLabel,
  onChange,
  style,
  itemStyle,
}: CheckListProps<Item>) {
  const animator = useRef<AnimatorHandle>(null)
  const isMoving = useRef(false)
  const [opened, setOpened] = useState<readonly Item[]>(none)
  const [isForward, setIsForward] = useState(true)

  const childrenOf = (item: Item) => listOf(read(item, childrenKey) as readonly Item[] | null)
  const path = listOf(selectedData)
  const parent = opened.at(-1)
  const shown = parent ? childrenOf(parent) : listOf(data)

  const move = (next: readonly Item[]) => {
    isMoving.current = true
    setIsForward(next.length > opened.length)
    animator.current?.startAnimation(1, ({ timing }) => {
      timing.reset()
      setOpened(next)
      isMoving.current = false
    })
  }
  const choose = (item: Item) => {
    // The list is still sliding: this row belongs to the level that is being left.
    if (isMoving.current) return
    onChange?.([...path.slice(0, opened.length), item])
    if (childrenOf(item).length) move([...opened, item])
  }
  useImperativeHandle(ref, () => ({
    back() {
      if (!opened.length || isMoving.current) return
      if (path.length > opened.length) onChange?.(path.slice(0, opened.length))
      move(opened.slice(0, -1))
    },
  }))

  return (
    <Animator
      ref={animator}
      style={style}
      animationStyle={(progress) => ({
        opacity: progress.interpolate({ inputRange: [0, 1], outputRange: [1, 0] }),
        transform: [
          {
            translateX: progress.interpolate({
              inputRange: [0, 1],
              outputRange: [0, isForward ? -300 : 300],
            }),
          },
        ],
      })}
    >
      {shown.map((item, index) => {
        const isChecked = path.length > 0 && read(path.at(-1), valueKey) === read(item, valueKey)
        return (
          <Touchable
            key={index}
            aria-selected={isChecked}
            style={css('row items-center pv-14 border-bottom-0.5 border-line-1', itemStyle)}
            onPress={() => choose(item)}
          >
            <View style="flex-1">
              {renderLabel?.(item) ?? <Text style="text-16 text-500">{readText(item, labelKey)}</Text>}
            </View>
            {isChecked ? <IconCheck width={20} height={20} style={css('text-secondary ml-8')} /> : null}
          </Touchable>
        )
      })}
    </Animator>
  )
}
