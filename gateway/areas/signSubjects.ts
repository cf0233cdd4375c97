import { Apis } from '@/services/apis'
import type { SignSubject, SignSubjects } from '@/services/apis/types'
import { on } from '../endpoints'
import { customers, enterprises } from '../seed/customers'
import { taxpayerKinds, type TaxpayerKind } from '../seed/merchantSubjects'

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

/** A customer signs for one of the companies or for himself. */
on(Apis.customer.getCustomerSignSubject, (call): SignSubjects => {
  const { id, name, verified, enterpriseIds } = call.record(customers)
  return {
    enterpriseSubjectList: enterpriseIds.flatMap((enterpriseId) => {
      const enterprise = enterprises.find(enterpriseId)
      return enterprise
        ? subject(enterprise.id, enterprise.name, enterprise.authStatus, enterprise.taxpayerKind)
        : []
    }),
    personalSubjectList: [subject(`P${id}`, name, verified ? 2 : 1)],
  }
})
