import { useState } from 'react'
import type { ReactNode } from 'react'
import { Card } from '@/kit/Card'
import type { StylePart } from '@/kit/css'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { Amount, ExcavatorRepairOrder } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { priceUtil } from '@/services/money'
import { numberOf } from '@/services/numberOf'
import { Money } from '../costs/Money'
import { AdditionFeeItem } from './AdditionFeeItem'
import { FoldButton } from './FoldButton'
import { RepairPartsItem } from './RepairPartsItem'

type Props = { detailData?: ExcavatorRepairOrder | null }

/** What is repaired, and once it has been done on site, what it cost. */
export function CardFaultDetail({ detailData }: Props) {
  const [isOpen, setIsOpen] = useState(true)
  const order = detailData ?? {}
  const hasSolution = Number(order.solution?.sceneType) === 1
  const time = hasSolution ? order.solution?.updateTime : order.applyTime

  return (
    <Card>
      <Title style="pb-12">{hasSolution ? '维修项与费用明细' : '维修方案'}</Title>
      <Separator />
      {hasSolution ? <CostRow label="维修项费用" amount={order.solutionAmount} /> : null}
      {listOf(order.details).map((item, index) => (
        <RepairPartsItem key={item.id ?? index} item={item} hasSolution={hasSolution} />
      ))}
      {hasSolution && numberOf(order.additionAmount) ? (
        <>
          <CostRow label="附加费" amount={order.additionAmount}>
            <FoldButton isOpen={isOpen} label="附加费" onPress={() => setIsOpen(!isOpen)} />
          </CostRow>
          {isOpen ? (
            <Tile style="mb-12">
              {listOf(order.additionFeeList).map((fee, index) => (
                <AdditionFeeItem key={index} fee={fee} index={index} />
              ))}
            </Tile>
          ) : null}
        </>
      ) : null}
      {hasSolution && numberOf(order.totalAmount) ? (
        <>
          <CostRow label="总费用" amount={order.totalAmount} amountStyle="text-18 text-500" />
          <Separator />
        </>
      ) : null}
      <Text style="pt-12 text-12 text-2">{`${hasSolution ? '更新时间' : '提交时间'}：${time || '-'}`}</Text>
    </Card>
  )
}

type CostProps = { label: string; amount?: Amount | null; amountStyle?: StylePart; children?: ReactNode }

const CostRow = ({ label, amount, amountStyle, children }: CostProps) =>
  numberOf(amount) ? (
    <View style="row items-center pv-12">
      <Text style="flex-1 text-500">{label}</Text>
      <Money amount={priceUtil.toTwoFloat(amount)} style={amountStyle ?? 'text-500'} />
      {children}
    </View>
  ) : null
