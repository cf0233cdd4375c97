import type { EnterpriseWarning, SignSubject, SignSubjects } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { authorityLetters, heldUntil, letterWarning } from '../../records/authorityLetters'
import { enterprises, type Customer, type Enterprise } from '../../records/customers'
import { taxpayerKinds, type TaxpayerKind } from '../../records/merchantSubjects'
import { opportunities } from '../../records/opportunities'
import { projects } from '../../records/projects'
import type { Key } from '../../store'

const subject = (
  id: string,
  name: string,
  authStatusEnum: number,
  taxpayerKind?: TaxpayerKind,
): SignSubject => ({
  id,
  name,
  authStatusEnum,
  taxpayerQualificationType: taxpayerKind ?? 0,
  taxpayerQualificationTypeDesc: taxpayerKind ? taxpayerKinds[taxpayerKind] : '',
  authNotice: authStatusEnum === 2 ? '' : '该签约主体未完成认证，请先完成认证',
})

/** By which letters a company has let the customer sign for it on a site. */
const lettersFor = ({ id }: Customer, enterpriseId: Key, projectId: Key) =>
  authorityLetters
    .all()
    .filter((letter) => letter.customerId === id && letter.enterpriseId === enterpriseId)
    .filter(({ projectIds }) => !projectIds || projectIds.includes(projectId))

/** A customer's sites. One that the store has entered by itself names nobody, but his letters and demands name it. */
function sitesOf({ id }: Customer) {
  const isHis = ({ customerId }: { customerId?: Key }) => customerId === id
  const own = projects.all().filter(isHis)
  const demands = opportunities.all().filter(isHis)
  const letters = authorityLetters.all().filter(isHis)
  return new Set([
    ...own.map((site) => site.id),
    ...demands.flatMap(({ projectId }) => projectId ?? []),
    ...letters.flatMap(({ projectIds }) => projectIds ?? []),
  ])
}

/** The sites for which the company has let the customer sign, each with the letters that say so. */
const authorizedProjects = (customer: Customer, enterpriseId: Key) =>
  [...sitesOf(customer)].flatMap((projectId) => {
    const letters = lettersFor(customer, enterpriseId, projectId)
    if (!letters.length) return []
    const expWarnContent = letterWarning(letters)
    return {
      projectId,
      projectName: projects.get(projectId).name,
      exps: letters.map(({ start, end }) => ({ expStart: start, expEnd: end })),
      expWarn: Boolean(expWarnContent),
      expWarnContent,
    }
  })

/** Whether the customer may sign for his company on a site today. */
export const mayActFor = (customer: Customer, enterpriseId: Key, projectId: Key) =>
  Boolean(heldUntil(lettersFor(customer, enterpriseId, projectId)))

/** What keeps the customer from signing for a company on a site; nothing where it has never let him. */
export function authorityOn(
  customer: Customer,
  enterprise: Enterprise,
  projectId: Key,
): EnterpriseWarning | null {
  const letters = lettersFor(customer, enterprise.id, projectId)
  if (!letters.length) return null
  return {
    expWarn: !heldUntil(letters),
    expWarnContent: letterWarning(letters),
    merchantCustomerId: customer.id,
    merchantCustomerName: customer.name,
    enterpriseId: enterprise.id,
    enterpriseName: enterprise.name,
    authorizeProjects: authorizedProjects(customer, enterprise.id),
  }
}

/** A customer signs for one of his companies or for himself. */
export function signSubjectsOf(customer: Customer): SignSubjects {
  const { id, name, verified, enterpriseIds } = customer
  return {
    enterpriseSubjectList: listOf(enterpriseIds.map((enterpriseId) => enterprises.find(enterpriseId))).map(
      (enterprise) => ({
        ...subject(enterprise.id, enterprise.name, enterprise.authStatus, enterprise.taxpayerKind),
        identityId: enterprise.id,
        authTypeDesc: '授权委托书',
        authorizeProjects: authorizedProjects(customer, enterprise.id),
      }),
    ),
    personalSubjectList: [subject(`P${id}`, name, verified ? 2 : 1)],
  }
}
