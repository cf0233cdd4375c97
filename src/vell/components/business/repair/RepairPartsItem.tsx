/*
 * Draws one part line of a repair: a tile with photos, name, count, repair way, claim and notes,
 * and below it, on request, the cost with its vouchers. The line is passed down whole, and the
 * pieces pick their own fields from it. The row changes nothing itself: pressing and deleting go
 * to the callbacks of whoever holds the list. The one state kept here is whether the vouchers are
 * unfolded.
 */
import { useState } from 'react'
import { Badge } from '@/kit/Badge'
import { css } from '@/kit/css'
import { IconRepairStatusSealNo } from '@/kit/icons/IconRepairStatusSealNo'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { View } from '@/kit/View'
import type { RepairPartLine } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { priceUtil } from '@/services/money'
import { numberOf } from '@/services/numberOf'
import { LineTile } from '../costs/LineTile'
import { Money } from '../costs/Money'
import { VoucherTiles } from '../costs/VoucherTiles'
import { ClaimBadge } from '../costs/ClaimBadge'
import { FoldButton } from './FoldButton'
import { optionText, photosOf } from './partLines'
import { Note, PartFault } from './PartTexts'

type Props = {
  item?: RepairPartLine | null
  /** Also shows what the repair has cost. */
  hasSolution?: boolean
  /**
   * `onDelete` is handed to the tile only while this is true; the callback alone is not enough.
   */
  deletable?: boolean
  onDelete?: () => void
  onItemPress?: () => void
  hideSeparator?: boolean
}

/** One part of an excavator's repair. */
export function RepairPartsItem({
  item,
  hasSolution = false,
  deletable = false,
  onDelete,
  onItemPress,
  hideSeparator = false,
}: Props) {
  // A missing item becomes an empty line, so the row still renders, with a count of "x0".
  const line = item ?? {}
  const way = optionText(line.repairWayDesc)
  return (
    <View>
      <LineTile
        photos={photosOf(line)}
        title={line.repairPartName}
        titleEnd={<Text>{`x${line.num ?? 0}`}</Text>}
        onPress={onItemPress}
        onDelete={deletable ? onDelete : undefined}
      >
        <View style="row wrap gap-4">
          {way ? <Badge size="sm">{way}</Badge> : null}
          <ClaimBadge claim={line.claim} />
        </View>
        <PartFault line={line} />
        <Note label="故障描述" text={line.errorSituation} />
        <Note label="备注" text={line.resultRemark} />
      </LineTile>
      {hasSolution ? <ItemCost line={line} /> : null}
      {Number(line.repaired) === 2 ? (
        <IconRepairStatusSealNo width={56} height={56} style={css('absolute top-0 right-0')} />
      ) : null}
      {hideSeparator ? null : <Separator />}
    </View>
  )
}

/**
 * Cost and vouchers appear independently of each other. The fold button sits in the cost row, so
 * vouchers without a cost can't be folded; they stay in view because `isOpen` starts as true.
 */
function ItemCost({ line }: { line: RepairPartLine }) {
  const [isOpen, setIsOpen] = useState(true)
  // A cost of 0 counts as no cost and hides the whole row, fold button included.
  const hasCost = numberOf(line.errCost) !== 0
  const hasVouchers = listOf(line.voucherFiles).length > 0
  // The bottom padding is added only when there is a cost or a voucher, so that an empty block
  // doesn't push the separator down.
  return (
    <View style={css('gap-8', (hasCost || hasVouchers) && 'pb-12')}>
      {hasCost ? (
        <View style="row items-center justify-between">
          <Text>
            费用：
            <Money amount={priceUtil.toTwoFloat(line.errCost)} />
          </Text>
          <FoldButton isOpen={isOpen} label="凭证" onPress={() => setIsOpen(!isOpen)} />
        </View>
      ) : null}
      {hasVouchers && isOpen ? (
        <Tile>
          <VoucherTiles files={line.voucherFiles} />
        </Tile>
      ) : null}
    </View>
  )
}
