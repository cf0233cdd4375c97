import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useAnswer } from '@/components/business/fields/useAnswer'
import { RetryBanner } from '@/components/business/screen/RetryBanner'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { SchemaForm } from '@/kit/form/SchemaForm'
import type { FormValues, SchemaFormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import { useRequest } from '@/kit/hooks/useRequest'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { DictItem, OptionText } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { withPlainAmounts } from '@/services/money'
import type { ScreenNavigation, ScreenProps } from '@/services/routes'
import { ModalContentCleanFee } from '../parts/ModalContentCleanFee'
import { cleanFeeOf, figuresOf, lateChange, pricedFee, startOf } from './damageCosts'
import type { Figures } from './damageCosts'
import { extraCostFields, settingsFor } from './extraCostFields'
import type { ExtraCost } from './extraCostFields'

type Damaged = Pick<ExtraCost, 'repairSolutionId' | 'deviceInstanceId' | 'orderId'>

async function loadFigures({ repairSolutionId, deviceInstanceId, orderId }: Damaged) {
  const { getHumanCausesRepairDetails, getCleanFee } = Apis.repair.damageOrder
  const [lines, cleanFees] = await Promise.all([
    repairSolutionId ? getHumanCausesRepairDetails({ repairSolutionId }) : null,
    orderId ? getCleanFee({ deviceInstanceId, orderId }) : null,
  ])
  return figuresOf(lines, cleanFees)
}

/** A new fee of a returned machine starts as the first kind that is still free. */
function startWith(params: ExtraCost, types: DictItem[], figures: Figures): ExtraCost {
  if (params.damageType !== 'EXIT' || params.additionType) return { ...params, manHourFee: params.amount }
  const free = types.find(({ code }) => !params.existedAdditionTypes?.includes(String(code)))
  if (!free) return params
  const additionType = String(free.code)
  return { ...params, additionType, additionTypeDesc: free.name, ...startOf(additionType, figures) }
}

type FormProps = {
  params: ExtraCost
  types: DictItem[]
  figures: Figures
  navigation: ScreenNavigation
}

function FeeForm({ params, types, figures, navigation }: FormProps) {
  const form = useRef<SchemaFormHandle<ExtraCost>>(null)
  const [showsCleanFees, setShowsCleanFees] = useState(false)
  const descriptions = useRef<Record<string, OptionText>>({})
  const answer = useAnswer(navigation)
  const guarded = useSingleFlight()
  const [start] = useState(() => startWith(params, types, figures))
  const [firstFigures] = useState(figures)
  const settingsOf = (values: ExtraCost, isOldFee: boolean) =>
    settingsFor(values, figures, () => setShowsCleanFees(true), isOldFee)
  const wasLevelled = Boolean(params.pollutionLevel)
  const isOldFee = useRef(wasLevelled)
  const [fields] = useState(() =>
    extraCostFields(start, types, Boolean(params.additionType), settingsOf(start, wasLevelled)),
  )

  const follow = (changed: ExtraCost, labels: FormValues) => {
    const handle = form.current
    if (!handle) return
    const [name] = Object.keys(changed)
    const [label] = Object.values(labels)
    descriptions.current[`${name}Desc`] = [typeof label === 'string' ? label : null]
    if ('additionType' in changed) handle.setFieldsValue(startOf(changed.additionType, figures))
    if ('pollutionLevel' in changed) {
      handle.setFieldsValue({ amount: cleanFeeOf(changed.pollutionLevel, figures) })
      isOldFee.current = false
    }
    handle.setFieldsConfig(settingsOf(handle.getFieldsValue()[0], isOldFee.current))
  }
  const onFigures = useEffectEvent(() => {
    const handle = form.current
    if (!handle || figures === firstFigures) return
    // A fee that was saved stays as it was agreed.
    if (!isOldFee.current) handle.setFieldsValue(lateChange(handle.getFieldsValue()[0], figures))
    handle.setFieldsConfig(settingsOf(handle.getFieldsValue()[0], isOldFee.current))
  })
  useEffect(() => onFigures(), [figures])

  const save = () =>
    guarded(async () => {
      if (!form.current) return
      const [values] = await form.current.validateFields()
      answer(
        'change:repair-extra-cost',
        pricedFee({ ...withPlainAmounts(values, 'amount', 'num', 'manHourFee'), ...descriptions.current }),
      )
    })

  return (
    <>
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <SchemaForm<ExtraCost>
          ref={form}
          fields={fields}
          initialValues={start}
          onValuesChange={(changed, _, __, labels) => follow(changed, labels)}
        />
      </ScrollArea>
      <Footer>
        <Button size="xxl" onPress={save}>
          保存
        </Button>
      </Footer>
      <ModalBottom visible={showsCleanFees} title="清洗费" onHide={() => setShowsCleanFees(false)}>
        <ModalContentCleanFee cleanFeeData={figures.cleanFees} />
      </ModalBottom>
    </>
  )
}

const unknown: Figures = { cleanFees: [] }

/** A fee of a damage order beside its parts: cleaning, labour or another one. */
export default function ExtraCostForm({ navigation, route }: ScreenProps<'/repair/extra-cost-form'>) {
  const params: ExtraCost = route.params ?? {}
  const { damageType, repairSolutionId, deviceInstanceId, orderId } = params
  const isExit = damageType === 'EXIT'
  const types = useRequest(Apis.common.getDictList, {
    query: { dictType: isExit ? 'DAMAGE_ORDER_EXIT_ADDITION_TYPE' : 'DAMAGE_ORDER_ADDITION_TYPE' },
  })
  const figures = useRequest(loadFigures, { query: { repairSolutionId, deviceInstanceId, orderId } })

  // Once the form is there it stays, also while the figures are asked for again.
  const [isReady, setIsReady] = useState(false)
  if (!isReady && types.phase === 'idle' && figures.phase !== 'loading') setIsReady(true)

  return (
    <Page>
      <Header title={isExit ? '其他费用' : '附加服务费用'} />
      {isReady && figures.phase === 'failed' ? (
        <RetryBanner retry={figures.refresh}>工时和清洗费标准加载失败，请手动填写</RetryBanner>
      ) : null}
      {isReady ? (
        <FeeForm
          params={params}
          types={listOf(types.data)}
          figures={figures.data ?? unknown}
          navigation={navigation}
        />
      ) : (
        <EmptyStatus
          shape="cards"
          phase={types.phase === 'failed' ? 'failed' : 'loading'}
          retry={types.refresh}
        />
      )}
    </Page>
  )
}
