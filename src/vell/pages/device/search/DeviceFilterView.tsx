import { useState } from 'react'
import { FilterActions } from '@/components/business/filter/FilterActions'
import { Badge } from '@/kit/Badge'
import { ScrollArea } from '@/kit/ScrollArea'
import { Selector } from '@/kit/Selector'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { Id, ModelCategory } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { GroupColumn } from './GroupColumn'

type Props = {
  /** Categories with their models. */
  data?: ModelCategory[] | null
  defaultValue?: ModelCategory[]
  /** Gets the confirmed models, or nothing for "all". */
  sureAction: (models: ModelCategory[] | null) => void
}

const isIn = (models: ModelCategory[], model: ModelCategory) =>
  models.some(({ typeValueId }) => isSameId(typeValueId, model.typeValueId))

/** Several models out of all categories; what is chosen stands above them. */
export function DeviceFilterView({ data, defaultValue = [], sureAction }: Props) {
  const [chosen, setChosen] = useState(defaultValue)
  const [current, setCurrent] = useState(0)
  const groups = listOf(data)
  const models = listOf(groups[current]?.children)

  const choose = (ids: Id[]) => {
    const here = models.filter(({ typeValueId }) => ids.some((id) => isSameId(id, typeValueId)))
    setChosen([...chosen.filter((model) => !isIn(models, model)), ...here])
  }
  return (
    <View style="bg-white">
      {chosen.length ? (
        <ScrollArea horizontal contentContainerStyle="gap-8 ph-12 pv-8">
          {chosen.map((model) => (
            <Badge
              key={String(model.typeValueId)}
              type="pure"
              color="purple"
              size="lg"
              deletable
              onDelete={() => setChosen(chosen.filter((other) => other !== model))}
            >
              {model.typeValueName}
            </Badge>
          ))}
        </ScrollArea>
      ) : null}
      <View style="row height-300">
        <GroupColumn
          groups={groups.map(({ typeValueName, children }) => ({
            name: typeValueName,
            isMarked: listOf(children).some((model) => isIn(chosen, model)),
          }))}
          current={current}
          onChange={setCurrent}
        />
        <ScrollArea style="flex-1" contentContainerStyle="pa-12">
          <Text style="text-16 text-500 mb-12">{groups[current]?.typeValueName}</Text>
          <Selector<ModelCategory, Id[]>
            multiple
            appearance="button"
            labelKey="typeValueName"
            valueKey="typeValueId"
            options={models}
            value={chosen.flatMap(({ typeValueId }) => typeValueId ?? [])}
            onChange={({ value }) => choose(value)}
          />
        </ScrollArea>
      </View>
      <FilterActions
        confirmText="确认"
        onReset={() => sureAction(null)}
        onConfirm={() => sureAction(chosen)}
      />
    </View>
  )
}
