import type { VisitContent, VisitPurpose, VisitRecord } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { accounts } from '../../records/accounts'
import { customers } from '../../records/customers'
import { dictionaryName } from '../../records/dictionaries'
import { projects } from '../../records/projects'
import type { Visit } from '../../records/visits'
import type { Key } from '../../store'

/** A code as a number; null when none was chosen. */
const numberIn = (code: VisitContent['communicationResult']) => (code ? Number(code) : null)

function contentRecord(content: VisitContent | null | undefined): VisitContent | null {
  if (!content) return null
  const nameOf = (question: string, code: string | number | null | undefined) =>
    dictionaryName(`TOLMERE_VISIT_PURPOSE_${question}`, code)
  return {
    ...content,
    communicationPlaceDesc: nameOf('COMMUNICATION_PLACE', content.communicationPlace),
    workingStatusDesc: nameOf('WORKING_STATUS', content.workingStatus),
    competitorSituationDesc: nameOf('COMPETITOR_SITUATION', content.competitorSituation),
    communicationModeDesc: nameOf('COMMUNICATION_MODE', content.communicationMode),
    communicationResultDesc: nameOf('COMMUNICATION_RESULT', content.communicationResult),
    repaymentCommitmentDesc: nameOf('REPAYMENT_COMMITMENT', content.repaymentCommitment),
    communicationResult: numberIn(content.communicationResult),
    repaymentCommitment: numberIn(content.repaymentCommitment),
  }
}

const purposeRecord = (purpose: VisitPurpose): VisitPurpose => ({
  ...purpose,
  // The named customers were checked to be the merchant's own when the visit was added.
  foundCustomers: listOf(purpose.foundCustomerIds).flatMap((found) => {
    const customer = customers.find(String(found) as Key)
    return customer ? [{ id: customer.id, name: customer.name, phone: customer.phone }] : []
  }),
  customerContent: contentRecord(purpose.customerContent),
  projectContent: contentRecord(purpose.projectContent),
})

/** A visit as the app gets it. */
export function visitRecord({ id, visitTime, sent, ...visit }: Visit): VisitRecord {
  const customer = customers.find(visit.customerId)
  const project = projects.find(visit.projectId)
  return {
    ...sent,
    id,
    visitTime,
    creator: accounts.find(visit.creatorId)?.name,
    role: sent.visitType === 'AC_VISIT' ? 'manager' : 'bd',
    salesBdId: visit.salesId,
    salesBdName: accounts.find(visit.salesId)?.name,
    visitObjectId: customer?.id ?? project?.id,
    visitObjectName: customer?.name ?? project?.name,
    visitObjectPhone: customer?.phone,
    visitAddressDetail: project?.place.fullAddress,
    purposes: listOf(sent.purposes).map(purposeRecord),
  }
}
