import { yesOrNo } from '@/components/business/fields/yesOrNo'
import type { FieldDescriptor } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { constants } from '@/services/constants'
import type { ScreenProps } from '@/services/routes'
import type { PartToDescribe } from '../routes'
import { choice, countField, note, photos } from './partFields'
import { PartForm } from './PartForm'
import type { PartKind } from './PartForm'

const { errType: errTypes, errProperty: errProperties, repairWay } = constants.repair

const ways = Object.values(repairWay)
const waysFor = (errType: PartToDescribe['errType']) =>
  Number(errType) === errTypes.MISSING.code ? ways.slice(1) : ways

const coded = { valueKey: 'code' } as const

function fieldsOf(part: PartToDescribe): FieldDescriptor<PartToDescribe>[] {
  const start: FieldDescriptor<PartToDescribe>[] = [
    { type: 'group', name: 'fault', title: '描述故障情况' },
    countField(part),
    { ...choice('errType', '故障类型', Object.values(errTypes), 2), ...coded },
  ]
  if (part.withCost) return [...start, note('errorSituation', '故障描述')]
  return [
    ...start,
    { ...choice('errProperty', '故障性质', Object.values(errProperties)), ...coded },
    { ...choice('repairWay', '维修方式', waysFor(part.errType)), ...coded },
    choice('claim', '是否索赔', yesOrNo(), 2),
    photos('beforeFiles', '维修前照片', '请上传1-3张该部件维修前的照片'),
    note('errorSituation', '故障描述'),
    { type: 'group', name: 'remark', title: '备注' },
    note('resultRemark', '备注说明', '请填写备注说明'),
  ]
}

const isSet = (value: unknown) => value != null && value !== ''

const kind: PartKind = {
  defaults: { num: 1, claim: true },
  waysFor,
  describe: (label, value) => (isSet(value) ? [typeof label === 'string' ? label : null] : []),
  untold: { errProperty: null, repairWay: null },
}

/** A broken part of an excavator. */
export default function RepairPartsForm({ navigation, route }: ScreenProps<'/repair/parts-form'>) {
  const { screen, ...part } = route.params ?? {}
  return (
    <Page key={String(part.bomId)}>
      <Header title={part.repairPartName} />
      <PartForm kind={kind} part={part} fieldsOf={fieldsOf} navigation={navigation} />
    </Page>
  )
}
