import { useEffect, useEffectEvent, useRef } from 'react'
import { List } from '@/kit/List'
import type { ListHandle, ListProps } from '@/kit/List'

/** A column that keeps its active row in the middle. */
export function FilterAutoScrollList<Row>({
  activeIndex,
  ...props
}: ListProps<Row> & { activeIndex: number }) {
  const list = useRef<ListHandle>(null)
  const isDrawn = useRef(false)
  const center = useEffectEvent((index: number) => {
    if (index >= 0) list.current?.scrollToIndex({ index, viewPosition: 0.5, animated: isDrawn.current })
    isDrawn.current = true
  })
  useEffect(() => center(activeIndex), [activeIndex])
  return <List {...props} ref={list} />
}
