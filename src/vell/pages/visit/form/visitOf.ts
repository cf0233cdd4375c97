import type { Visited } from '@/components/business/visit/useVisited'
import type { VisitContent, VisitRecord } from '@/services/apis/types'
import { withPlainAmounts } from '@/services/money'
import { isCustomer } from '../purposes'
import type { Answers } from './answers'
import { NO_PROGRESS, questionsOf, remainderOf, remarkBoxes } from './rules'

/** The answers as the server wants them: debts and the texts of several boxes as members of their own. */
function detailsOf(answers: Answers, customer: Visited['customer']): VisitContent {
  const { relProjects, remark, ...others } = answers
  const content = { ...others, relProjects: null, ...relProjects }
  if (typeof remark === 'string') return { ...content, remark }
  const boxes = answers.communicationResult === NO_PROGRESS ? remarkBoxes(answers, customer) : []
  const texts = boxes.map(({ name }) => [name, remark?.[name]])
  return { ...content, ...Object.fromEntries(texts), remark: null }
}

/** Answers to questions that are hidden now are not sent: the user cannot see them. */
function withoutUnasked(answers: Answers, isExperimental: boolean): Answers {
  const questions = Object.entries(questionsOf(answers, isExperimental))
  const unasked = questions.filter(([, isAsked]) => !isAsked).map(([name]) => [name, null])
  return { ...answers, ...Object.fromEntries(unasked) }
}

/** What the form tells of the visit. */
export function visitOf(
  given: Answers,
  { customer, project }: Visited,
  isExperimental: boolean,
): VisitRecord {
  const asked = withPlainAmounts(
    withoutUnasked(given, isExperimental),
    'thisRepaymentAmount',
    'confirmRepaymentAmount',
  )
  const answers = { ...asked, remainRepaymentAmount: remainderOf(asked) }
  const { purpose, purposeName, content, foundCustomers } = answers
  const isToCustomer = isCustomer(answers)
  const details = detailsOf(answers, customer)
  return {
    ...answers,
    visitType: 'VISIT',
    protocolVersion: isExperimental ? 'V2' : 'V1',
    visitObjectName: isToCustomer ? customer?.name : project?.projectName,
    visitAddress: isToCustomer ? null : project?.areaAddress,
    purposes: [
      {
        code: purpose,
        name: purposeName,
        content,
        foundCustomerIds: Object.keys(foundCustomers ?? {}),
        customerContent: isToCustomer ? details : null,
        projectContent: isToCustomer ? null : details,
      },
    ],
  }
}
