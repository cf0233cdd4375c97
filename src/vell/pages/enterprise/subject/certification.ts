import type { EnterpriseSubject } from '@/services/apis/types'

const badges = new Map([
  [1, { text: '未认证', color: 'orange' }],
  [2, { text: '已认证', color: 'green' }],
])

/** Whether the merchant may sign under a company: it may once its contract with the platform is signed. */
export function certificationOf({ verificationStatus }: EnterpriseSubject) {
  const status = Number(verificationStatus)
  return { badge: badges.get(status), isCertified: status === 2 }
}
