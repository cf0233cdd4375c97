import { ExcavatorNoticeHead } from '@/components/business/notice/ExcavatorNoticeHead'
import type { ExcavatorEnterNotice } from '@/services/apis/types'

/** The head of an excavator merchant's entry notice. */
export const EnterDetailBaseInfoExcavator = (notice: ExcavatorEnterNotice) => (
  <ExcavatorNoticeHead notice={notice} site={notice.useCarAddress} receiver={notice.receiverOnSite} />
)
