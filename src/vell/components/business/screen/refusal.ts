import { RequestFailure } from '@/services/request/failure'

/** As the gateway would refuse it: whoever shows the record loads it anew. */
export const refusal = (message: string) =>
  new RequestFailure(message, undefined, undefined, { status: 200, headers: {}, data: undefined })
