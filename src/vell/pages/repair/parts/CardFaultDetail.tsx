import { useRef, useState } from 'react'
import { LineTile } from '@/components/business/costs/LineTile'
import { Money } from '@/components/business/costs/Money'
import { optionText, photosOf } from '@/components/business/repair/partLines'
import { Note, PartFault } from '@/components/business/repair/PartTexts'
import { Badge } from '@/kit/Badge'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { IconChevronDown } from '@/kit/icons/IconChevronDown'
import { IconChevronUp } from '@/kit/icons/IconChevronUp'
import { IconHelpCircle } from '@/kit/icons/IconHelpCircle'
import { LabelValueList } from '@/kit/LabelValueList'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { Title } from '@/kit/Title'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { Amount, RepairPartLine, RepairWorkOrder } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { priceUtil } from '@/services/money'
import { numberOf } from '@/services/numberOf'
import { isRepairTypeInnerOnly, shownCards } from './orderState'
import { TravelSheet } from './TravelSheet'

const yuan = (amount?: Amount | null) => <Money amount={priceUtil.toTwoFloat(amount)} />

function PartCosts({ line }: { line: RepairPartLine }) {
  const [isOpen, setIsOpen] = useState(false)
  const Icon = isOpen ? IconChevronUp : IconChevronDown
  return (
    <View style="gap-8 pb-12">
      <Touchable
        aria-expanded={isOpen}
        style="row items-center justify-between min-height-24"
        hitSlop={{ top: 8, bottom: 8 }}
        onPress={() => setIsOpen(!isOpen)}
      >
        <Text>费用小计：{yuan(line.subtotalFee)}</Text>
        <Icon width={16} height={16} style={css('text-3')} />
      </Touchable>
      {isOpen ? (
        <Tile>
          <LabelValueList
            alignment="justify"
            data={[
              { label: '工时费', value: yuan(line.manHourFee) },
              { label: '总配件费', value: yuan(line.errCost) },
            ]}
          />
        </Tile>
      ) : null}
    </View>
  )
}

type PartProps = { line: RepairPartLine; hasCosts: boolean; hasPartCost: boolean }

function Part({ line, hasCosts, hasPartCost }: PartProps) {
  const way = optionText(line.repairWayDesc)
  return (
    <>
      <LineTile
        photos={photosOf(line)}
        title={line.repairPartName}
        titleEnd={
          <>
            <Text>{`x${line.num ?? 0}`}</Text>
            {way ? (
              <Badge size="sm" color="purple">
                {way}
              </Badge>
            ) : null}
          </>
        }
      >
        <PartFault line={line} />
        <Note label="故障描述" text={line.errorSituation} />
        <Note label="备注说明" text={line.resultRemark || line.remark} />
        {numberOf(line.manHourAmount) ? <Note label="维修工时" text={`${line.manHourAmount}小时`} /> : null}
        {hasPartCost && numberOf(line.errCost) ? (
          <Text style="text-12 text-2">
            总配件费：
            <Money amount={priceUtil.toTwoFloat(line.errCost)} style="text-danger" />
          </Text>
        ) : null}
      </LineTile>
      {hasCosts ? <PartCosts line={line} /> : null}
      <Separator />
    </>
  )
}

function Plan({ order }: { order: RepairWorkOrder }) {
  const travel = useRef<ModalHandle>(null)
  const isInnerOnly = isRepairTypeInnerOnly(order)
  const hasCosts = !isInnerOnly && Boolean(order.manager)
  return (
    <Card>
      <Title style="pb-12">维修方案</Title>
      <Separator />
      {hasCosts ? (
        <>
          <View style="row items-center justify-between pv-12">
            <Text style="text-500">维修项及费用</Text>
            {yuan(order.solutionAmount)}
          </View>
          <Separator />
        </>
      ) : null}
      {listOf(order.details).map((line, index) => (
        <Part key={index} line={line} hasCosts={hasCosts} hasPartCost={!isInnerOnly && !order.manager} />
      ))}
      {hasCosts ? (
        <>
          <View style="row items-center justify-between pv-12">
            <Touchable
              aria-label="查看具体路途费用"
              hitSlop={12}
              style="row items-center gap-4"
              onPress={() => travel.current?.show()}
            >
              <Text>路途费</Text>
              <IconHelpCircle width={16} height={16} style={css('text-3')} />
            </Touchable>
            {yuan(order.travelCharge)}
          </View>
          <View style="row items-center justify-between pb-12">
            <Text style="text-500">总费用</Text>
            <Money amount={priceUtil.toTwoFloat(order.totalAmount)} style="text-20 text-500 text-danger" />
          </View>
          <Separator />
          <TravelSheet ref={travel} travel={order.repairTravelInfo ?? {}} />
        </>
      ) : null}
      <Text style="pt-12 text-12 text-2">{`提交时间：${order.solution?.nodeTime || '-'}`}</Text>
    </Card>
  )
}

/** What is to be repaired, and for whoever answers for it, what it costs. */
export const CardFaultDetail = ({ detailData }: { detailData: RepairWorkOrder }) =>
  shownCards(detailData).plan ? <Plan order={detailData} /> : null
