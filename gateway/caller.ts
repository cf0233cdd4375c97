import type { Id } from '@/services/apis/types'
import { Refusal } from './refusal'
import { holds, type Account } from './records/accounts'
import { merchants, type Merchant } from './records/merchants'
import type { Collection, Key, Row } from './store'

/**
 * Somebody who calls an endpoint or stands at a web page. Records come through him, so that he gets his own alone. `Name`
 * tells what can be read of that which he has sent.
 */
export abstract class Caller<in Name extends string = never> {
  /** Whoever has logged in; at some endpoints and pages nobody has. */
  constructor(readonly user?: Account) {}

  /** Who is calling. Endpoints that need no login have nobody. */
  get account(): Account {
    if (!this.user) throw new Refusal(4001, '登录已失效，请重新登录')
    return this.user
  }

  /** The merchant for whom the caller works, and to whom the records that he adds belong. */
  get merchant(): Merchant {
    const merchant = merchants.find(this.account.merchantId)
    if (!merchant) throw new Refusal(403, '当前账号还没有所属商户')
    return merchant
  }

  /** Refuses whoever lacks a right that hides the button from him in the app. */
  mustHold(right: string) {
    if (!holds(this.account, right)) throw new Refusal(403, '您没有该操作的权限')
  }

  /** What was sent under a name, as text; empty when it was not sent. */
  abstract readonly text: (name: Name) => string

  /** The full address of something that the gateway itself serves. */
  abstract address(path: string): string

  /** A field that he cannot do without, as text. */
  need(name: Name) {
    const value = this.text(name)
    if (!value) throw new Refusal(400, `缺少参数：${name}`)
    return value
  }

  /** All records of a kind that he may see. */
  list<R extends Row>(records: Collection<R>): R[] {
    return records.seenBy(this.account)
  }

  /** The record of an id that was sent, if he may see one of that id. */
  find<R extends Row>(records: Collection<R>, id: Id | null | undefined): R | undefined {
    const record = records.find(String(id) as Key)
    return record && records.isFor(record, this.account) ? record : undefined
  }

  /** The record that a field names. One that is not his is refused as one that does not exist. */
  record<R extends Row>(this: Caller<'id'>, records: Collection<R>): R
  record<R extends Row>(records: Collection<R>, name: Name, missing?: string): R
  record<R extends Row>(records: Collection<R>, name = 'id' as Name, missing = '数据不存在或已删除'): R {
    const record = this.find(records, this.need(name))
    if (!record) throw new Refusal(404, missing)
    return record
  }
}
