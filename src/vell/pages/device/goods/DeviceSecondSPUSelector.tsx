/*
 * Holds a draft choice of models and hands it over when the confirm button is pressed. Ticks go
 * through `change` into local state, so leaving without confirming tells the parent nothing. With
 * a `url`, the type's picture is placed above the top edge of the content.
 */
import { useState } from 'react'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Image } from '@/kit/Image'
import { ScrollArea } from '@/kit/ScrollArea'
import { Selector } from '@/kit/Selector'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { Id, SpuNode } from '@/services/apis/types'
import { Toast } from '@/services/overlays'

type Props = {
  defaultValue?: Id[]
  subNode?: SpuNode[] | null
  url?: string | null
  onChange?: (change: { value: Id[] }) => void
}

/** Chooses some of a type's models, at least one. */
export function DeviceSecondSPUSelector({ defaultValue = [], subNode, url, onChange }: Props) {
  // `defaultValue` seeds the state on mount; a different value passed later does not replace the
  // draft.
  const [ids, setIds] = useState(defaultValue)
  // An empty selection is refused with a toast and the state stays as it was, so unticking the
  // last model leaves it chosen.
  const change = (next: Id[]) => (next.length ? setIds(next) : Toast.show('最少选择一个'))
  return (
    <>
      {url ? (
        <View style="absolute left-16 top--88 z-2 pa-2 bg-white rounded-4">
          <Image source={url} style="width-72 height-72" />
        </View>
      ) : null}
      <Text style="text-16 text-500 ph-16 pt-12">选择设备型号</Text>
      <ScrollArea style="max-height-300" contentContainerStyle="pa-16">
        <Selector<SpuNode, Id[]>
          multiple
          appearance="list"
          labelKey="name"
          valueKey="id"
          options={subNode}
          value={ids}
          onChange={({ value }) => change(value)}
        />
      </ScrollArea>
      <Footer>
        <Button size="xxl" onPress={() => onChange?.({ value: ids })}>
          确认
        </Button>
      </Footer>
    </>
  )
}
