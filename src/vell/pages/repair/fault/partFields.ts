import type { PartsTreeNode } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { countRules } from '../amountRules'
import type { PartToDescribe } from '../routes'

/** How many pieces of a part one line may hold. */
export const mostOf = (part?: PartsTreeNode | PartToDescribe) => numberOf(part?.limitCount) || 999

/** The fields that both kinds of account fill in. */
export const countField = (part: PartToDescribe) =>
  ({
    name: 'num',
    label: '部件数量',
    type: 'inputNumber',
    layout: 'horizontal',
    required: true,
    min: 1,
    max: mostOf(part),
    maxTip: '已达到数量上限',
    rules: countRules,
  }) as const

export const choice = <Name extends string, Option extends object>(
  name: Name,
  label: string,
  options: readonly Option[],
  columns = 3,
) =>
  ({
    name,
    label,
    type: 'selector',
    appearance: 'button',
    required: true,
    columns,
    options: listOf(options),
  }) as const

export const photos = <Name extends string>(name: Name, label: string, helpText?: string) =>
  ({
    name,
    label,
    type: 'uploaderImage',
    required: true,
    watermarked: true,
    maxFiles: 3,
    helpText,
  }) as const

export const note = <Name extends string>(name: Name, label: string, placeholder?: string) =>
  ({
    name,
    label,
    placeholder,
    type: 'input',
    multiline: true,
    countable: true,
    maxLength: 200,
    containerStyle: 'bg-fill-1 rounded-8 pa-12',
    inputStyle: 'min-height-48',
  }) as const
