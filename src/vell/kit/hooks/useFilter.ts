import { useState } from 'react'
import { contentOf } from '@/services/contentOf'
import { listOf } from '@/services/listOf'
import { Toast } from '@/services/overlays'
import { isSameValue } from '../shared/isSameValue'
import { read } from '../shared/read'

export type FilterRecord = object
/** One record a level, from the top down. */
export type FilterPath = FilterRecord[]
export type FilterChange = { data: FilterPath[]; label: string | null }

export type FilterOptions = {
  options?: FilterRecord[] | null
  /** How many levels the tree has. */
  level?: number
  multiple?: boolean
  value?: FilterPath[] | null
  labelKey?: string
  valueKey?: string
  childrenLabelKey?: string
  childrenValueKey?: string
  childrenKey?: string
  /** Offers "all" at the first level. */
  deselectable?: boolean
  /** Offers "all" at the deeper levels, so that a choice can end above the last. */
  unrestricted?: boolean
  deselectionText?: string
  /** Texts for "all" by level. */
  deselectionTexts?: string[]
  getOptions?: (parent: FilterRecord, level: number) => FilterRecord[] | null | undefined
  onChange?: (change: FilterChange) => void
}

const noPaths: FilterPath[] = []

/** What a filter panel of side-by-side levels shows and has chosen. */
export function useFilter(props: FilterOptions) {
  const {
    level = 1,
    multiple = false,
    labelKey = 'label',
    valueKey = 'value',
    childrenKey = 'children',
  } = props
  const { childrenLabelKey = 'label', childrenValueKey = 'value', deselectable = true } = props
  const { options, getOptions, unrestricted = false, deselectionText = '全部', deselectionTexts = [] } = props
  const { onChange } = props
  const value = props.value ?? noPaths

  const getValueKey = (at: number) => (at === 0 ? valueKey : childrenValueKey)
  const getLabelKey = (at: number) => (at === 0 ? labelKey : childrenLabelKey)
  const valueOf = (at: number, record?: FilterRecord) => read(record, getValueKey(at))

  // Another `value` replaces what is being chosen; the same value in a new list does not.
  const given = contentOf(value.map((path) => path.map((record, at) => valueOf(at, record))))
  const [seen, setSeen] = useState(given)
  const [held, setSelected] = useState(value)
  const [activeValue, setActiveValue] = useState<FilterPath>(value.at(-1) ?? [])
  if (seen !== given) {
    setSeen(given)
    setSelected(value)
    setActiveValue(value.at(-1) ?? [])
  }
  const textForAll = (at: number) => deselectionTexts[at] ?? deselectionText

  const isFirstLevel = (at: number) => at === 0
  const isLastLevel = (at: number) => at === level - 1
  const isDeselection = (at: number, record?: FilterRecord) =>
    !record || valueOf(at, record) === null || valueOf(at, record) === textForAll(at)
  const isSame = (at: number, one?: FilterRecord, other?: FilterRecord) =>
    isSameValue(valueOf(at, one), valueOf(at, other))

  /** Follows a path down the tree. */
  const optionsInTree = (path: FilterPath, at: number) =>
    at > path.length
      ? []
      : path.slice(0, at).reduce<FilterRecord[]>((records, parent, depth) => {
          const found = records.find((record) => isSame(depth, record, parent))
          const children = isDeselection(depth, parent) ? [] : read(found, childrenKey)
          return listOf(children as FilterRecord[] | null)
        }, listOf(options))

  const optionsAfter = (path: FilterPath, at: number) =>
    (getOptions ? getOptions(path[at - 1] ?? {}, at) : optionsInTree(path, at)) ?? []

  const isOffered = (path: FilterPath) =>
    path.every(
      (record, at) =>
        isDeselection(at, record) || optionsAfter(path, at).some((option) => isSame(at, option, record)),
    )
  // What is offered no more can't be unticked, so it doesn't count; until there are options, all does.
  const selected = optionsAfter([], 0).length ? held.filter(isOffered) : held

  function retrieveOptions(at: number): FilterRecord[] {
    const parent = activeValue[at - 1]
    const base = optionsAfter(activeValue, at)
    const offersAll = at === 0 ? deselectable : unrestricted && !isDeselection(at - 1, parent)
    if (multiple || !offersAll) return base
    const all = Object.fromEntries([
      ['_parent', at === 0 ? undefined : valueOf(at, parent)],
      [getValueKey(at), null],
      [getLabelKey(at), textForAll(at)],
    ])
    return [all, ...base]
  }

  const hasSelected = (at: number, record: FilterRecord) => {
    const parent = read(record, '_parent')
    return selected.some((path) =>
      parent ? isSameValue(read(path[at], '_parent'), parent) : isSame(at, path[at], record),
    )
  }

  const indexOfPath = (paths: FilterPath[], path: FilterPath) =>
    paths.findIndex((other) => other.every((record, at) => isSame(at, record, path[at])))

  const report = (data: FilterPath[], label: unknown = null) =>
    onChange?.({ data, label: (label as string | undefined) ?? null })

  function choose(at: number, record: FilterRecord, path: FilterPath) {
    const children = read(record, childrenKey)
    const isLeaf = isLastLevel(at) || (Array.isArray(children) && children.length === 0)
    if (isDeselection(at, record)) {
      if (at === 0) report([])
      else report([path], read(path[at - 1], getLabelKey(at)))
    } else if (isLeaf) report([path], read(record, getLabelKey(at)))
  }

  /** "All" takes the place of the choices under the same parent, and a choice that of "all". */
  function isReplaced(at: number, path: FilterPath, other: FilterPath) {
    return path.some((record, depth) => {
      const isUnderSameParent =
        depth === 0 || !other[depth - 1] || isSame(at, other[depth - 1], path[depth - 1])
      return isUnderSameParent && (isDeselection(depth, record) || isDeselection(depth, other[depth]))
    })
  }

  function toggle(at: number, record: FilterRecord, path: FilterPath) {
    const kept = selected.filter((other) => !isReplaced(at, path, other))
    const index = indexOfPath(kept, path)
    if (!hasSelected(at, record)) setSelected([...kept, path])
    else setSelected(kept.filter((_, each) => each !== index))
  }

  return {
    level,
    multiple,
    levels: Array.from({ length: level }, (_, at) => at),
    activeValue,
    setActiveValue,
    isFirstLevel,
    isLastLevel,
    getValueKey,
    getLabelKey,
    isActive: (at: number, record: FilterRecord) => isSame(at, record, activeValue[at]),
    hasSelected,
    isDeselection,
    retrieveOptions,
    getActiveIndex: (at: number) =>
      retrieveOptions(at).findIndex((record) => isSame(at, record, activeValue[at])),
    getCurrentValueIndex: (_at: number, path: FilterPath) => indexOfPath(selected, path),

    onItemPress(at: number, record: FilterRecord) {
      const path = [...activeValue.slice(0, at), record]
      setActiveValue(path)
      if (!multiple) setTimeout(() => choose(at, record, path))
      else if (isLastLevel(at) || isDeselection(at, record)) toggle(at, record, path)
    },
    onConfirmPress() {
      if (selected.length) report([...selected], `选中${selected.length}项`)
      else Toast.show('请至少选1项')
    },
    onResetPress: () => report([]),
  }
}
