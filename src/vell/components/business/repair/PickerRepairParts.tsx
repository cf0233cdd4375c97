import type { ReactNode } from 'react'
import { Badge } from '@/kit/Badge'
import { Text } from '@/kit/Text'
import type { Id, RepairPartLine } from '@/services/apis/types'
import { numberOf } from '@/services/numberOf'
import { omega } from '@/services/omega'
import { Toast } from '@/services/overlays'
import { LineList } from '../costs/LineList'
import { LineTile } from '../costs/LineTile'
import { Money } from '../costs/Money'
import { useLines, withLine } from '../costs/useLines'
import type { PickerProps } from '../fields/usePicking'
import { confirmRemoval } from './confirmRemoval'
import { formatAmount, formatCosts, isSamePart, isTaken, optionText, withoutPart } from './partLines'
import { Note, PartFault } from './PartTexts'
import { RepairPartsItem } from './RepairPartsItem'

type Line = RepairPartLine

type TileProps = { line: Line; withCost: boolean; onPress?: () => void; onDelete?: () => void }

type Variant = {
  takenText: string
  emptyText: string
  addText: (isEmpty: boolean) => string
  Tile: (props: TileProps) => ReactNode
  /** Parts can be chosen only for a known machine. */
  needsDevice?: boolean
  /** Tracking keys. */
  onEdit?: string
  onRemove?: string
}

type Props = PickerProps<Line[]> & {
  subLabel?: string
  withCost?: boolean
  deviceInstanceId?: Id | null
  /** This and the following decide which parts are offered. */
  cityCode?: Id | null
  isRepairTypeInnerOnly?: boolean
  bomType?: Id | null
  deviceModel?: string | null
}

/** The parts to repair: chosen in the tree of parts, described in a form. */
const partsField = ({ takenText, emptyText, addText, Tile, needsDevice, onEdit, onRemove }: Variant) => {
  const answers = {
    event: 'change:repair-parts' as const,
    merge(lines: Line[], line: Line) {
      if (!isTaken(lines, line)) return withLine(lines, line, (held) => isSamePart(held, line))
      Toast.show(takenText)
    },
  }

  return function PickerRepairParts({ subLabel, withCost = false, ...props }: Props) {
    const { lines, report, open } = useLines(answers, props)
    const { disabled, deviceInstanceId } = props

    const edit = (line: Line) => {
      if (onEdit) omega.onEvent(onEdit)
      const scope = { withCost, ...(needsDevice && { deviceInstanceId }) }
      void open('/repair/parts-form', { ...line, ...scope, isEdit: true }, true)
    }
    const remove = (line: Line) => {
      if (onRemove) omega.onEvent(onRemove)
      confirmRemoval('确认要删除该维修项？', () => report(withoutPart(lines, line)))
    }
    return (
      <LineList
        lines={lines}
        total={withCost ? formatCosts(lines) : undefined}
        hasLabel={Boolean(props['aria-label'])}
        hint={subLabel}
        emptyText={emptyText}
        addText={addText(!lines.length)}
        disabled={disabled}
        onAdd={() => open('/repair/parts-picker', { withCost })}
        onAddRefused={needsDevice && !deviceInstanceId ? () => Toast.show('请先输入出厂编号') : undefined}
      >
        {(line) => (
          <Tile
            line={line}
            withCost={withCost}
            onPress={disabled ? undefined : () => edit(line)}
            onDelete={disabled ? undefined : () => remove(line)}
          />
        )}
      </LineList>
    )
  }
}

function PartTile({ line, withCost, onPress, onDelete }: TileProps) {
  const { repairPartName, num, price, errFiles, beforeFiles, errCost } = line
  const way = optionText(line.repairWayDesc)
  return (
    <LineTile
      photos={Array.isArray(errFiles) ? errFiles : (beforeFiles ?? [])}
      title={repairPartName}
      titleEnd={
        <>
          {withCost ? <Money amount={formatAmount(price)} /> : <Text>{`x${num ?? 0}`}</Text>}
          {way ? <Badge size="sm">{way}</Badge> : null}
        </>
      }
      onPress={onPress}
      onDelete={onDelete}
    >
      <PartFault line={line} />
      <Note label="故障描述" text={line.errorSituation} />
      <Note label="备注说明" text={line.resultRemark || line.remark} />
      <Note label="维修工时" text={line.manHourAmount} />
      {numberOf(errCost) ? (
        <Text style="text-12 text-danger">
          总配件费：
          <Money amount={String(errCost)} />
        </Text>
      ) : null}
    </LineTile>
  )
}

/** For repairs off site and the damages of machines that leave a site. */
export const PickerRepairParts = partsField({
  takenText: '已添加过该部件',
  emptyText: '未添加',
  addText: () => '添加',
  Tile: PartTile,
  onEdit: 'rizad_otcrepair_fillinhitch_edit_ck',
  onRemove: 'rizad_otcrepair_fillinhitch_remove_ck',
})

/** For the repairs of excavators. */
export const PickerRepairPartsExcavator = partsField({
  takenText: '已添加过该配件/耗材',
  emptyText: '未添加维修项',
  addText: (isEmpty) => (isEmpty ? '添加' : '添加维修项'),
  Tile: ({ line, onPress, onDelete }) => (
    <RepairPartsItem
      item={line}
      deletable={Boolean(onDelete)}
      onDelete={onDelete}
      onItemPress={onPress}
      hideSeparator
    />
  ),
  needsDevice: true,
})
