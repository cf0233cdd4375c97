import { useState } from 'react'
import { useAnswer } from '@/components/business/fields/useAnswer'
import { isSamePart, optionText, withoutPart } from '@/components/business/repair/partLines'
import { Note, PartFault } from '@/components/business/repair/PartTexts'
import { Badge } from '@/kit/Badge'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { CheckBox } from '@/kit/CheckBox'
import { css } from '@/kit/css'
import { Field } from '@/kit/Field'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { Image } from '@/kit/Image'
import { Input } from '@/kit/Input'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { RepairPartLine } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { withPlainAmounts } from '@/services/money'
import { numberOf } from '@/services/numberOf'
import { Toast } from '@/services/overlays'
import type { ScreenProps } from '@/services/routes'
import { priceRefusal } from '../amountRules'

/** The listed price of one part; none for "0.00", which nobody can be charged. */
const listedPrice = ({ materialPrice, price }: RepairPartLine) => [materialPrice, price].find(numberOf)

type CardProps = {
  line: RepairPartLine
  /** The line in the damage order, if the customer is charged for it. */
  charged?: RepairPartLine
  isPriceFixed: boolean
  onToggle: () => void
  onPrice: (price: string) => void
}

function BrokenPart({ line, charged, isPriceFixed, onToggle, onPrice }: CardProps) {
  const files = listOf(line.beforeFiles)
  const way = optionText(line.repairWayDesc)
  return (
    <Card style="gap-12">
      <View style="row items-center gap-12">
        <CheckBox
          aria-label={line.repairPartName ?? ''}
          value={Boolean(charged)}
          onChange={onToggle}
          style="self-center"
        />
        <Image
          source={files[0]}
          sourceSet={files.length ? files : undefined}
          resizeMode="cover"
          containerStyle="rounded-4 overflow-hidden"
          style="width-48 height-48"
        />
        <View style="flex-1 gap-4">
          <View style="row items-center gap-8">
            <Text numberOfLines={1} style={css('text-500', { flexShrink: 1 })}>
              {line.repairPartName || '-'}
            </Text>
            <Text>{`x${line.num ?? 0}`}</Text>
          </View>
          <View style="row items-center gap-8">
            <PartFault line={line} />
            {way ? (
              <Badge size="sm" color="purple">
                {way}
              </Badge>
            ) : null}
          </View>
          <Note label="故障描述" text={line.errorSituation} />
        </View>
      </View>
      {charged ? (
        <>
          <Separator />
          <Field label="单价" required layout="horizontal" append="元" disabled={isPriceFixed}>
            <Input
              value={charged.price ?? line.price ?? line.materialPrice}
              placeholder="请填写单价"
              keyboardType="decimal-pad"
              onChange={({ value }) => onPrice(value)}
            />
          </Field>
        </>
      ) : null}
    </Card>
  )
}

/** Which of the parts that the customer has broken he pays for, and at what price. */
export default function RepairPartsCostForm({ navigation, route }: ScreenProps<'/repair/parts-cost-form'>) {
  const { repairSolutionId, repairType, defaultValue } = route.params ?? {}
  const [chosen, setChosen] = useState(() => listOf(defaultValue))
  const answer = useAnswer(navigation)
  const { data, phase, refresh } = useRequest(Apis.repair.damageOrder.getHumanCausesRepairDetails, {
    query: { repairSolutionId },
    manual: !repairSolutionId,
  })
  const lines = listOf(data)

  const toggle = (line: RepairPartLine, isChosen: boolean) =>
    setChosen(isChosen ? withoutPart(chosen, line) : [...chosen, { ...line, price: listedPrice(line) }])
  const setPrice = (line: RepairPartLine, price: string) =>
    setChosen(chosen.map((held) => (isSamePart(held, line) ? { ...held, price } : held)))

  const save = () => {
    const refusal = priceRefusal(chosen)
    if (refusal) Toast.show(refusal)
    else answer('change:repair-parts-cost', { value: chosen.map((line) => withPlainAmounts(line, 'price')) })
  }
  return (
    <Page>
      <Header />
      {lines.length ? (
        <ScrollArea style="flex-1" contentContainerStyle="pb-12">
          {lines.map((line, index) => {
            const charged = chosen.find((held) => isSamePart(held, line))
            return (
              <BrokenPart
                key={index}
                line={line}
                charged={charged}
                isPriceFixed={repairType === 'INNER_NOT_OUTER' && Boolean(listedPrice(line))}
                onToggle={() => toggle(line, Boolean(charged))}
                onPrice={(price) => setPrice(line, price)}
              />
            )
          })}
        </ScrollArea>
      ) : (
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      )}
      <Footer>
        <Button size="xxl" onPress={save}>
          保存
        </Button>
      </Footer>
    </Page>
  )
}
