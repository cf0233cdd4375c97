import type { SchemaFormHandle } from '@/kit/form/types'
import { Apis } from '@/services/apis'
import type { CustomerRecord } from '@/services/apis/types'
import { isCustomer, isReconciliationCollection } from '../purposes'
import type { Answers } from './answers'
import { inputGroupRules, remainderOf, remarkBoxes, sceneBoxes } from './rules'

type Settings = Parameters<SchemaFormHandle<Answers>['setFieldsConfig']>[0]

const customerPurposes = () => Apis.lead.getVisitPurposeDictList({ visitObjectType: 'CUSTOMER' })
const sitePurposes = () => Apis.lead.getVisitPurposeDictList({ visitObjectType: 'PROJECT' })

/** What loads the purposes that a visit may have. */
export const purposesFor = (answers: Answers) => (isCustomer(answers) ? customerPurposes : sitePurposes)

/** How the fields look by what was answered so far. */
export function settingsOf(answers: Answers, customer?: CustomerRecord | null): Settings {
  const { visitObjectType, visitObjectId, workingStatus } = answers
  // Only customers owe money.
  const customerId = isCustomer(answers) ? visitObjectId : null
  const remainder = remainderOf(answers)
  const scene = sceneBoxes.get(workingStatus ?? '') ?? []
  const remark = remarkBoxes(answers, customer)
  return {
    visitObjectId: { placeholder: visitObjectType === 'CUSTOMER' ? '请选择客户' : undefined },
    purpose: { request: purposesFor(answers) },
    relProjects: { customerId },
    projectBulletinBoard: { required: workingStatus === 'STARTED' },
    sceneDesc: { fields: scene, rules: inputGroupRules(scene) },
    // The visited customer cannot be chosen as one who was found.
    foundCustomers: { disabledValues: customerId ? [customer ?? { id: customerId }] : [] },
    thisRepaymentAmount: {
      helpText: Number(remainder) > 0 ? `剩余款项金额：¥${remainder}` : null,
    },
    collectionObject: { customerId },
    remark: { fields: remark, rules: inputGroupRules(remark) },
    photos: {
      helpText: isReconciliationCollection(answers) ? '须上传还款承诺书或现场图片' : '最多9张',
    },
  }
}
