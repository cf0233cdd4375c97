import type { PageRequest } from '@/kit/hooks/usePagedList'
import { Apis } from '@/services/apis'
import type { EnterpriseRecord, PageResult } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { showFailure } from '@/services/overlays'
import { isLostCall } from '@/services/request/failure'

export type EnterpriseSearch = {
  keyword: string
  /** Searches only the register of all companies, not the platform's own. */
  isRemote: boolean
  /** Counted up to repeat the same search. */
  run: number
}

const recordsOf = (reply: PageResult<EnterpriseRecord> | null) => listOf(reply?.records)

/** Asks the platform's own register first, and the register of all companies when that knows none. */
export async function findEnterprises({ query, setData }: PageRequest<EnterpriseRecord, EnterpriseSearch>) {
  const { keyword, isRemote } = query
  if (!keyword) return setData([])
  const asked = {
    page: 1,
    size: 10,
    name: keyword.replace(/\s/g, ''),
    enterpriseVerifyState: 'HAVE_CHECK',
  }
  const known = isRemote
    ? []
    : await Apis.enterprise
        .pageByLocalName(asked)
        .then(recordsOf)
        .catch((error: unknown) => {
          showFailure(error)
          return []
        })
  if (known.length) return setData(known)
  const others = Apis.enterprise.pageByRemoteName(asked).then(recordsOf)
  setData(
    await others.catch((error: unknown) => {
      // An empty list would say that there is no such company, which a lost call cannot know.
      if (isLostCall(error)) throw error
      return []
    }),
  )
}

/**
 * The company as the platform keeps it from now on. One that it does not take can be picked as it was found, but one
 * that it has not heard of yet needs the network.
 */
export async function register(found: EnterpriseRecord): Promise<EnterpriseRecord> {
  const { operName, creditNo, legalPerson, unifiedSocialCreditCode } = found
  try {
    const kept = await Apis.enterprise.add({
      ...found,
      legalPerson: operName ?? legalPerson,
      unifiedSocialCreditCode: creditNo ?? unifiedSocialCreditCode,
    })
    return kept ?? found
  } catch (error) {
    if (!found.id && isLostCall(error)) throw error
    return found
  }
}
