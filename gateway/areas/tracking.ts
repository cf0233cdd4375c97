import { request } from '@/services/request/endpoint'
import { on } from '../endpoints'
import { Refusal } from '../refusal'

const BATCH = '/event-tracking-gateway/v1/ornival_tracking/front_tracking/tracking/batch'

/** Points come before the login too. Nobody here reads them, so they are looked at and let go. */
on(request<null>(BATCH, 'post', { ignoreToken: true }), (call) => {
  const { base, points } = call.data
  if (!base || !Array.isArray(points) || points.length === 0) throw new Refusal(400, '埋点数据不完整')
  return null
})
