import { contentOf } from '@/services/contentOf'
import { recordIn } from '@/services/recordIn'
import { Call } from './endpoints'
import { Refusal } from './refusal'
import type { Collection, Row } from './store'

const isSame = (one: unknown, other: unknown) => contentOf(one) === contentOf(other)

/**
 * What was sent where the user has changed it since the form was opened, and what there is by now where he has not. Blocks
 * of fields, which may come as JSON in a text, are gone through field by field.
 */
function edited(sent: unknown, opened: unknown, now: unknown, depth: number): unknown {
  if (isSame(sent, opened)) return now
  const fields = recordIn(sent)
  if (depth && Object.keys(fields).length) {
    const [before, present] = [recordIn(opened), recordIn(now)]
    const names = Object.keys({ ...present, ...before, ...fields })
    const block = Object.fromEntries(
      names.map((name) => [name, edited(fields[name], before[name], present[name], depth - 1)]),
    )
    return typeof sent === 'string' ? JSON.stringify(block) : block
  }
  if (Array.isArray(sent) && !isSame(now, opened) && !isSame(now, sent))
    throw new Refusal(400, '该信息刚被修改，请重新打开后再编辑')
  return sent
}

/** The same caller, had he sent something else. */
const sending = ({ environment, request, account }: Call, data: object) =>
  new Call<string>(environment, request, { ...data }, [], account)

let forms = 0

/**
 * A form that gets a whole record and sends all of it back, maybe long after a colleague has changed it: only what its
 * own user has changed is written.
 */
export class RecordForm<R extends Row, Told extends object, Kept extends object, Name extends string> {
  /** Records may have several forms. */
  private number = ++forms

  constructor(
    private records: Collection<R>,
    /** The record as the form gets it. */
    private tell: (record: R, call: Call) => Told,
    /** What the form sends, as it is kept. */
    private read: (call: Call<Name>, record: R) => Kept,
    /** How deep its fields lie: more than 1 when they come in blocks. */
    private depth = 1,
  ) {}

  private noteFor({ account, request }: Call, { id }: Row) {
    return [this.number, account.id, request.headers.get('authorization'), id].join()
  }

  /** Tells a record, and notes what its form will be opened with. */
  open(call: Call, record: R): Told {
    const told = this.tell(record, call)
    this.records.shown.set(this.noteFor(call, record), JSON.stringify(told))
    return told
  }

  /**
   * What the record is to be. To be asked when nothing else can refuse the call: from then on the form stands as it was
   * sent.
   */
  edits(call: Call<Name>, record: R): Kept {
    const readAs = (data: object) => this.read(sending(call, data), record)
    const note = this.noteFor(call, record)
    const opened = this.records.shown.get(note)
    const sent = this.read(call, record)
    const kept = opened
      ? edited(sent, readAs(recordIn(opened)), readAs(this.tell(record, call)), this.depth)
      : sent
    this.records.shown.set(note, JSON.stringify(call.data))
    return kept as Kept
  }
}
