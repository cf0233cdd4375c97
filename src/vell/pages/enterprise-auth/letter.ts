import type { FormField } from '@/kit/form/types'
import type { CustomerRecord, HeldId, ProjectRecord, SignSubject } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

export type AuthorizedCustomer = Pick<CustomerRecord, 'id' | 'name'>

const scopes = { all: 1, listed: 2 }

/** A company's letter that lets a customer sign for it. */
export type Letter = {
  customerName?: string | null
  department?: string
  position?: string
  authEnterprise?: string | null
  authorizeType: number
  projectList?: ProjectRecord[] | null
  /** Months. */
  authorityLetterExpType: number
  effectiveDate?: string
  enterpriseId?: HeldId
  merchantCustomerId?: HeldId
}

export const startOf = (customer?: AuthorizedCustomer | null, enterprise?: SignSubject | null): Letter => ({
  customerName: customer?.name,
  authEnterprise: enterprise?.name,
  authorityLetterExpType: 12,
  authorizeType: scopes.all,
  enterpriseId: enterprise?.identityId,
  merchantCustomerId: customer?.id,
})

/** As the server takes it: the sites by their ids, and only where the letter names some. */
export const sentOf = ({ projectList, ...letter }: Letter) => ({
  ...letter,
  ...(letter.authorizeType === scopes.listed && { projectIds: listOf(projectList).map(({ id }) => id) }),
})

/** For which sites and how long the letter holds. */
export const termFields: FormField<Letter>[] = [
  {
    name: 'authorizeType',
    label: '授权签约工程',
    type: 'selector',
    appearance: 'button',
    columns: 2,
    required: true,
    options: [
      { label: '全部工程', value: scopes.all },
      { label: '指定工程', value: scopes.listed },
    ],
  },
  {
    name: 'projectList',
    label: '添加指定工程',
    type: 'multiProject',
    required: true,
    visible: ({ values }: { values: Letter }) => values.authorizeType === scopes.listed,
    clearByNames: ['authorizeType'],
  },
  {
    name: 'authorityLetterExpType',
    label: '授权时效',
    type: 'selector',
    appearance: 'button',
    columns: 2,
    required: true,
    options: [
      { label: '12个月', value: 12 },
      { label: '6个月', value: 6 },
    ],
  },
]
