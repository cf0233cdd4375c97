import type { SignSubject, SignSubjects } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { authorityLetters, letterWarning } from '../seed/authorityLetters'
import { enterprises, type Customer, type Enterprise } from '../seed/customers'
import { taxpayerKinds, type TaxpayerKind } from '../seed/merchantSubjects'
import { projects } from '../seed/projects'
import type { Key } from '../store'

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

/** The sites for which the company has let the customer sign, each with the letters that say so. */
function authorizedProjects(customer: Customer, enterprise: Enterprise) {
  const letters = authorityLetters
    .all()
    .filter(({ customerId, enterpriseId }) => customerId === customer.id && enterpriseId === enterprise.id)
  return projects
    .all()
    .filter(({ customerId }) => customerId === customer.id)
    .flatMap(({ id, name }) => {
      const own = letters.filter(({ projectIds }) => !projectIds || projectIds.includes(id))
      const latest = own.sort((one, other) => one.end.localeCompare(other.end)).at(-1)
      if (!latest) return []
      const expWarnContent = letterWarning(latest)
      return {
        projectId: id,
        projectName: name,
        exps: own.map(({ start, end }) => ({ expStart: start, expEnd: end })),
        expWarn: Boolean(expWarnContent),
        expWarnContent,
      }
    })
}

/** The company for which a customer may sign on a site, with what its letters say; nothing where none lets him. */
export function authorityOn(customer: Customer, projectId: Key) {
  for (const company of listOf(signSubjectsOf(customer).enterpriseSubjectList)) {
    const site = listOf(company.authorizeProjects).find((one) => one.projectId === projectId)
    if (site) return { company, site }
  }
  return undefined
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
        authorizeProjects: authorizedProjects(customer, enterprise),
      }),
    ),
    personalSubjectList: [subject(`P${id}`, name, verified ? 2 : 1)],
  }
}
