import '@/components/business/fieldTypes/fieldTypes'
import type { VisitPurpose } from '@/components/business/customer/PickerPurpose'
import type { Visited } from '@/components/business/visit/useVisited'
import type { FieldDescriptor } from '@/kit/form/types'
import type { FileRecord, Id, SalesPerson, VisitRecord } from '@/services/apis/types'

/** Who went where. */
export type Party = {
  bd?: SalesPerson | null
  objectType?: 'CUSTOMER' | 'PROJECT'
  objectInstance?: Id | null
  /** The category of the purpose that is chosen in the form's second card. */
  categoryCode?: Id | null
  purposeCode?: Id | null
}
export type Purpose = { purpose?: VisitPurpose | null }
export type Photos = { photos?: FileRecord[] | null }

/** Only a visit that helped to sell was to a certain customer or project. */
export const isAssisting = ({ categoryCode }: Party) => categoryCode === 'SALES_OPERATIONS_ASSISTANCE'

/** The visited customer or project. Answers that the chosen purpose does not ask for are left out. */
export function objectOf(party: Party, { customer, project }: Visited): VisitRecord {
  if (!isAssisting(party)) return { visitObjectType: 'CUSTOMER', visitAddress: null }
  return {
    visitObjectType: party.objectType,
    visitObjectId: party.objectInstance,
    visitObjectName: project ? project.projectName : customer?.name,
    visitAddress: project?.areaAddress ?? null,
  }
}

const isProject = ({ objectType }: Party) => objectType === 'PROJECT'

export const partyFields: FieldDescriptor<Party>[] = [
  { type: 'group', name: 'party' },
  { name: 'bd', label: '陪访对象', type: 'pickerBusinessDeveloper', required: true },
  {
    name: 'objectType',
    label: '跑动对象类型',
    type: 'radio',
    required: true,
    options: [
      { label: '客户', trueValue: 'CUSTOMER' },
      { label: '工程', trueValue: 'PROJECT' },
    ],
    visible: isAssisting,
  },
  {
    name: 'objectInstance',
    label: '跑动对象',
    type: 'pickerCustomer',
    required: true,
    visible: (values) => isAssisting(values) && !isProject(values),
  },
  {
    name: 'objectInstance',
    label: '跑动对象',
    type: 'pickerProject',
    required: true,
    visible: (values) => isAssisting(values) && isProject(values),
  },
]

export const purposeFields: FieldDescriptor<Purpose>[] = [
  { type: 'group', name: 'purpose' },
  { name: 'purpose', label: '陪访目的', type: 'pickerPurpose', role: 'manager', required: true },
]

/** What a visit says of its purpose; throws a message for the user when something is missing. */
export function purposeOf({ purpose: answer }: Purpose) {
  const { purposeCode, purposeName, categoryCode } = answer?.purpose ?? {}
  const content = answer?.content ?? ''
  if (!purposeCode) throw new Error('请填写陪访目的')
  if (content.trim().length < 10) throw new Error('请填写陪访内容，且内容不少于10个字')
  return { code: String(purposeCode), name: purposeName, content, categoryCode }
}

export const photoFields: FieldDescriptor<Photos>[] = [
  { type: 'group', name: 'photos' },
  {
    name: 'photos',
    label: '添加图片（必填）',
    type: 'uploaderImage',
    sources: ['camera'],
    maxFiles: 9,
    helpText: '最多9张',
    required: true,
  },
]
