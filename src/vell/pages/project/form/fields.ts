import { yesOrNo } from '@/components/business/fields/yesOrNo'
import { requiredMessage } from '@/kit/form/check'
import type { Checked, FormField } from '@/kit/form/types'
import type { DictItem, ProjectRecord } from '@/services/apis/types'
import { cascader } from '@/services/baseUtils'
import type { ProjectValues } from './values'

type Field = FormField<ProjectValues>
type Given = { values: ProjectValues }

const buttons = { type: 'selector', appearance: 'button', columns: 2 } as const

const isNotBlank = ({ value }: Checked) => Boolean(String(value ?? '').trim()) || requiredMessage

export type Choice =
  'projectType' | 'buildingCategory' | 'constructionStage' | 'ownerType' | 'generalContractorType'

/** What the dictionary offers, and the project's own choice while it is not there or when it is offered no more. */
export function optionsFor(project: ProjectRecord, name: Choice, offered: DictItem[] = []) {
  const held: DictItem = { code: project[name], name: project[`${name}Desc`] }
  const isListed = cascader.getPathsByValue(offered, held.code, { valueKey: 'code' }).length > 0
  return held.code && held.name && !isListed ? [...offered, held] : offered
}

const choice = (name: Choice, label: string, project: ProjectRecord, required = false): Field => ({
  name,
  label,
  type: 'picker',
  required,
  labelKey: 'name',
  valueKey: 'code',
  options: optionsFor(project, name),
})

const onMap: Field = {
  name: 'areaAddress',
  label: '工程所在地',
  type: 'map',
  required: true,
  extraAddressMaxLength: 100,
}

/** A site is a place on the map, or else a district. */
const siteOfExcavators: Field[] = [
  { ...buttons, options: yesOrNo(), name: 'whetherHasAddress', label: '是否有详细地址', required: true },
  {
    ...onMap,
    clearByNames: ['whetherHasAddress'],
    visible: ({ values }: Given) => values.whetherHasAddress !== false,
  },
  {
    name: 'areaAddress',
    label: '工程所在地',
    type: 'district',
    required: true,
    clearByNames: ['whetherHasAddress'],
    visible: ({ values }: Given) => values.whetherHasAddress === false,
  },
]

export function fieldsOf(project: ProjectRecord, isExcavator: boolean): Field[] {
  const isRequired = !isExcavator
  return [
    { type: 'group', name: 'metadata' },
    { name: 'projectName', label: '工程名字', required: true, rules: [isNotBlank] },
    ...(isExcavator ? siteOfExcavators : [onMap]),
    { type: 'group', name: 'baseInfo' },
    choice('projectType', '工程类别', project, isRequired),
    choice('buildingCategory', isExcavator ? '建造类型' : '建筑类型', project, isRequired),
    choice('constructionStage', '施工阶段', project, isRequired),
    { ...buttons, options: yesOrNo(1, 0), name: 'markStatus', label: '是否重点工程', required: isRequired },
    { type: 'group', name: 'ownerInfo' },
    choice('ownerType', '业主方类型', project),
    choice('generalContractorType', '总包方类型', project),
  ]
}
