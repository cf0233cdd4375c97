import { ExcavatorNoticeHead } from '@/components/business/notice/ExcavatorNoticeHead'
import type { ExitNoticeExcavator } from '@/services/apis/types'

/** The head of an excavator merchant's exit notice. */
export const ExitDetaiBaseInfoExcavator = (notice: ExitNoticeExcavator) => (
  <ExcavatorNoticeHead
    notice={notice}
    site={notice.projectAddress}
    receiver={{ personName: notice.contactName, phoneNo: notice.contactPhone }}
  />
)
