import { useState } from 'react'
import { Button } from '@/kit/Button'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { Field } from '@/kit/Field'
import { IconAdd } from '@/kit/icons/IconAdd'
import { Separator } from '@/kit/Separator'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { DemandLine, Id } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { StockWarning } from './StockWarning'
import { usePicking } from '../fields/usePicking'
import type { Picking } from '../fields/usePicking'
import { SPUName } from './SPUName'
import { demandTags } from './demandTags'
import { DeviceTags } from './DeviceTags'
import type { FormItemProps } from '../fields/FormItem'

type Lines = DemandLine[]

/** Lines by their terms: those with equal terms become one line, with the machines of all of them. */
function cartOf(lines: Lines) {
  const cart: Record<string, DemandLine> = {}
  for (const line of lines) {
    const key = JSON.stringify(line)
    cart[key] = { ...line, num: numberOf(cart[key]?.num) + numberOf(line.num) }
  }
  return cart
}

/** Each item has events of its own, which no other hears. Only the "@excavator" screens answer by a given event. */
const createPickings = (): { add: Picking<Lines>; edit: Picking<Lines, EditedLine> } => {
  const [added, edited] = [Symbol('added'), Symbol('edited')]
  return {
    add: {
      route: '/device/picker@excavator',
      event: added,
      params: (lines) => ({
        eventType: added,
        defaultValue: cartOf(listOf(lines)),
      }),
      take: (answer) => ({ value: listOf(Object.values(answer)) }),
    },
    edit: {
      route: '/device/form@excavator',
      reuses: true,
      neverDisabled: true,
      event: edited,
      params: () => ({ eventType: edited }),
      take: ({ index, value: changed }, lines) => ({
        value: listOf(lines).flatMap((line, at) =>
          at !== index ? [line] : changed && Number(changed.num) ? [changed] : [],
        ),
      }),
    },
  }
}

type EditedLine = { index: number; value?: DemandLine | null }

type Props = FormItemProps<Lines> & {
  /** A disabled item still opens its lines. */
  editable?: boolean
  projectId?: Id | null
  /** Lines without prices. */
  simple?: boolean
  /** "DRY_LEASE" without, "WET_LEASE" with the operator. */
  leasingModel?: string | null
}

/** The excavators that a customer asks for, one line for each variant. */
export function FormDevice({ fieldProps, editable = false, projectId, simple = false, ...props }: Props) {
  const { value, disabled } = props
  const lines = listOf(value)
  const [pickings] = useState(createPickings)
  const shared = { projectId, isBusiness: !simple }
  const openModels = usePicking(pickings.add, { ...props, ...shared })
  const openLine = usePicking(pickings.edit, { ...props, ...shared })
  const isLocked = disabled && !editable

  return (
    <Field {...fieldProps}>
      <>
        <View style={css(isLocked && 'opacity-0.5')}>
          {lines.map((line, index) => (
            <View key={index}>
              {index > 0 ? <Separator /> : null}
              <DemandRow
                line={line}
                isLocked={isLocked}
                onPress={() => openLine({ index, defaultValue: line })}
              />
            </View>
          ))}
        </View>
        {disabled ? null : (
          <Button
            type="secondary"
            size="xl"
            IconLeft={IconAdd}
            style={css(lines.length > 0 && 'mt-20')}
            onPress={() => openModels()}
          >
            添加设备
          </Button>
        )}
      </>
    </Field>
  )
}

type RowProps = { line: DemandLine; isLocked?: boolean; onPress: () => void }

function DemandRow({ line, isLocked, onPress }: RowProps) {
  const { num, spuMapping } = line
  const variant = listOf(listOf(spuMapping?.mappings)[0]?.skuList)[0]
  const name = variant?.skuName || line.spuName
  return (
    <Touchable disabled={isLocked} style="pv-12 gap-8" onPress={onPress}>
      <View style="row items-center">
        <SPUName
          name={name || '-'}
          number={num}
          partial={Number(spuMapping?.selectSpuType) === 2}
          serialNumber={variant?.preDeviceInstanceSN}
          style="flex-1"
        />
        {isLocked ? null : <Chevron style="ml-8" />}
      </View>
      <DeviceTags data={demandTags(line)} />
      <StockWarning line={line} />
    </Touchable>
  )
}
