import { Apis } from '@/services/apis'
import type { ScreenProps } from '@/services/routes'
import { CancelNotice } from './CancelNotice'
import type { CancelService } from './CancelNotice'

const { cancelReasonList, cancel } = Apis.performance.enter

const service: CancelService = {
  load: cancelReasonList,
  send: (_, answer) => cancel({ ...answer, cancelType: 'APP_OPERATIONS' }),
  // Most replies are empty, which means that the server agrees.
  isRefused: (reply) => reply?.operable === false,
  events: ['ENTER_NOTICE_DETAIL_REFRESH'],
}

/** Cancels a store's entry or exit notice. */
export default function Cancel(props: ScreenProps<'/enter/cancel'>) {
  return <CancelNotice {...props} service={service} />
}
