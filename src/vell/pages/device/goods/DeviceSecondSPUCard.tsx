/*
 * Shows which models of a demanded type are chosen and lets the user change them in a bottom
 * sheet. The choice lives with the parent: `value` comes in as a mapping, its ids seed the
 * selector in the sheet, and confirmed ids go back out through `mappingOf` and `onChange`. The
 * card itself keeps nothing but the handle of the sheet.
 */
import { useEffect, useEffectEvent, useRef } from 'react'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { Id, SpuMapping, SpuNode } from '@/services/apis/types'
import { constants } from '@/services/constants'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { DeviceSecondSPUSelector } from './DeviceSecondSPUSelector'

const { FULLY, PARTIALLY } = constants.spu.select

/** Which models of a type were chosen, as demand lines hold it. */
function mappingOf(ids: Id[], subNode: SpuNode[]): SpuMapping {
  // Filtering the type's own models, not the ids, keeps the models' order and drops ids that no
  // longer belong to the type.
  const chosen = subNode.filter(({ id }) => ids.some((one) => isSameId(one, id)))
  return {
    selectSpuType: chosen.length === subNode.length ? FULLY : PARTIALLY,
    mappings: chosen.map((node) => ({ ...node, spuMappingId: node.id, spuMappingName: node.name })),
  }
}

type Props = Pick<SpuNode, 'id' | 'name' | 'url' | 'subNode'> & {
  num?: number | null
  value?: SpuMapping | null
  /** The type that was added last: its models are asked for at once. */
  lastUpdateSPU?: Pick<SpuNode, 'id'> | null
  onChange?: (change: { value: SpuMapping }) => void
}

/** The models that a demanded type may be of. */
export function DeviceSecondSPUCard({ id, name, url, num, subNode, value, lastUpdateSPU, onChange }: Props) {
  const sheet = useRef<ModalHandle>(null)
  const models = listOf(subNode)
  const mappings = listOf(value?.mappings)
  // The sheet opens by itself just for a type whose `num` is 1 and whose id is that of the type
  // added last.
  const askAtOnce = useEffectEvent(() => {
    if (num === 1 && isSameId(id, lastUpdateSPU?.id)) sheet.current?.show()
  })
  // The empty dependency list asks once, on mount; a later change of `num` or `lastUpdateSPU` does
  // not open the sheet again.
  useEffect(() => askAtOnce(), [])

  const choose = (ids: Id[]) => {
    sheet.current?.hide()
    onChange?.({ value: mappingOf(ids, models) })
  }
  return (
    <>
      <Card style="row items-center gap-8" onPress={() => sheet.current?.show()}>
        <View style="flex-1 gap-8">
          {value?.selectSpuType === FULLY ? (
            <Text>全部型号</Text>
          ) : (
            mappings.map(({ spuMappingId, spuMappingName }) => (
              <Text key={String(spuMappingId)}>{spuMappingName}</Text>
            ))
          )}
        </View>
        <Chevron />
      </Card>
      <ModalBottom ref={sheet} title={name ?? ''}>
        <DeviceSecondSPUSelector
          subNode={models}
          url={url}
          defaultValue={mappings.flatMap(({ spuMappingId }) => spuMappingId ?? [])}
          onChange={(change) => choose(change.value)}
        />
      </ModalBottom>
    </>
  )
}
