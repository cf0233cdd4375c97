import type { TeamMember, UserExtra } from '@/services/apis/types'
import { constants } from '@/services/constants/areas'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'

const { businessGroup, businessType } = constants.common

/** The platform's role ids of salesmen and of their managers. */
const sellingRoles = ['700000000', '100000000']

/** Only franchised rental stores move customers, and only from those who look after some. */
export const canHandOver = (store: UserExtra | null | undefined, { roleIds }: TeamMember) =>
  isSameId(store?.bizGroupCode, businessGroup.RENTALS) &&
  isSameId(store?.bizTypeCode, businessType.FRANCHISING) &&
  listOf(roleIds).some((id) => sellingRoles.includes(String(id)))
