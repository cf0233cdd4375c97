import { useState } from 'react'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Empty } from '@/kit/Empty'
import { ScrollArea } from '@/kit/ScrollArea'
import { Tabs } from '@/kit/Tabs'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { SpuNode } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { CountBadge } from './CountBadge'

type Props = {
  tree: SpuNode[]
  nameOf: (type: SpuNode) => string | null | undefined
  countOf: (type: SpuNode) => number
  onChoose: (type: SpuNode, category: SpuNode) => void
}

/** The machines on offer: a tab for each group, its categories on the left, their types on the right. */
export function MachineTree({ tree, nameOf, countOf, onChoose }: Props) {
  const [category, setCategory] = useState(listOf(tree[0]?.subNode)[0])

  return (
    <Tabs
      data={tree.map((group) => ({ title: group.name ?? '', group }))}
      screenOptions={{ swipeEnabled: false }}
      onChange={() => setCategory(undefined)}
      renderPanel={({ item: { group } }) => (
        <View style="row flex-1">
          <ScrollArea role="tablist" aria-label="品类" style="flex-none width-112">
            {listOf(group.subNode).map((entry, index) => {
              const isChosen = isSameId(entry.id, category?.id)
              return (
                <Touchable
                  key={entry.id ?? index}
                  role="tab"
                  aria-selected={isChosen}
                  style={css(
                    'min-height-48 ph-12 pv-12 justify-center border-left-4',
                    isChosen ? 'bg-white border-primary' : 'border-transparent',
                  )}
                  onPress={() => setCategory(entry)}
                >
                  <Text style={css('text-14 text-500', isChosen ? 'text-primary' : 'text-1')}>
                    {entry.name}
                  </Text>
                </Touchable>
              )
            })}
          </ScrollArea>
          <ScrollArea style="flex-1 bg-white">
            {category ? null : <Empty>请选择左侧品类</Empty>}
            {listOf(category?.subNode).map((type, index) => (
              <Touchable
                key={type.id ?? index}
                // The button inside does the same for keyboards and screen readers, so they skip the row.
                role="none"
                tabIndex={-1}
                throttleTime={300}
                style="row items-center gap-12 ph-12 min-height-56 pv-8 border-bottom-0.5 border-line-1"
                onPress={() => category && onChoose(type, category)}
              >
                <Text style="flex-1 text-15">{nameOf(type)}</Text>
                <View>
                  <Button
                    size="sm"
                    type="secondary"
                    aria-label={`${nameOf(type) ?? ''}选规格`}
                    onPress={() => category && onChoose(type, category)}
                  >
                    选规格
                  </Button>
                  <CountBadge count={countOf(type)} />
                </View>
              </Touchable>
            ))}
          </ScrollArea>
        </View>
      )}
    />
  )
}
