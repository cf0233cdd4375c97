import type { Endpoint } from '@/services/request/endpoint'
import './areas'
import { Call, endpointAt } from './endpoints'
import type { Account } from './records/accounts'

/** Calls endpoints as somebody, without a network: for tests. */
export const askAs =
  (account: Account) =>
  async <Reply>({ method, url }: Endpoint<Reply>, data: object = {}) => {
    const call = new Call<string>('dev', new Request('http://127.0.0.1/'), { ...data }, [], account)
    return (await endpointAt(method, url).handler!(call)) as Reply
  }
