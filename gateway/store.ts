import { contentOf } from '@/services/contentOf'
import { isRecord } from '@/services/isRecord'
import { Random } from './random'

declare const isStored: unique symbol

/**
 * The id of a stored record. An id that the app sends is a plain text until `call.record` or `call.find` has found the
 * caller's own record for it, so nothing can be read by it or refer to it before.
 */
export type Key = string & { readonly [isStored]: true }

export type Row = { id: Key }

/** A record before it is stored: without an id it gets the collection's next one. */
export type Draft<R extends Row> = Omit<R, 'id'> & { id?: string }

/** Who asks for records, as far as it decides which he may see. */
export type Viewer = { id: Key; merchantId?: Key }

/** Whose the records of a kind are. */
export type Owner<R> = (record: R, viewer: Viewer) => boolean

/** The platform's own, which everybody may see: dictionaries, models, merchants. */
export const ofPlatform = () => true

/** A merchant's. Drivers and carriers see those that were handed to them. */
export const ofMerchant = (record: { merchantId: Key; handedTo?: Key[] }, { id, merchantId }: Viewer) =>
  record.merchantId === merchantId || Boolean(record.handedTo?.includes(id))

/** One person's: messages. */
export const ofPerson = ({ accountId }: { accountId: Key }, { id }: Viewer) => accountId === id

/** A copy down to the last list. Functions, which `structuredClone` refuses, are shared. */
function copyOf<Value>(value: Value): Value {
  if (Array.isArray(value)) return value.map(copyOf) as Value
  if (!isRecord(value)) return value
  return Object.fromEntries(Object.entries(value).map(([name, member]) => [name, copyOf(member)])) as Value
}

/** Every kind of record, for the test that strangers get none. */
export const collections: Pick<Collection<Row>, 'all' | 'seenBy' | 'reset' | 'keep'>[] = []

type Written = { row: Row; records: Pick<Collection<Row>, 'find'> }

/** The first record that was added or changed since `noteWritten` has begun to look. */
let noted: Written | undefined

/**
 * Runs something that writes a record, and hands back its result with a function that tells whether that record is still
 * as it was left then. What is written after it, such as messages, only follows from it.
 */
export function noteWritten<Result>(run: () => Result) {
  noted = undefined
  const result = run()
  const first = noted as Written | undefined // the compiler does not see that `add` and `update` set it
  if (!first) return { result }
  const { row, records } = first
  const content = contentOf(row)
  return { result, isAsLeft: () => records.find(row.id) === row && contentOf(row) === content }
}

/**
 * The records of one kind, in memory. Its seed runs when the first record is asked for, so a seed may
 * use the records of other collections; two seeds that need each other are an error.
 */
export class Collection<R extends Row> {
  private rows?: Map<string, R>
  private last = 0
  private seeding = false
  /** What stands in the forms that users have opened: see `RecordForm`. */
  shown = new Map<string, string>()

  constructor(
    /** The first id; start each collection elsewhere, so that an id of the wrong kind finds nothing. */
    private firstId: number,
    readonly isFor: Owner<R>,
    private seed: (random: Random) => Draft<R>[],
  ) {
    collections.push(this)
  }

  private get records() {
    if (this.rows) return this.rows
    if (this.seeding) throw new Error(`The seed of the records from ${this.firstId} on needs itself`)
    this.seeding = true
    try {
      const drafts = this.seed(new Random(this.firstId))
      this.last = this.firstId - 1
      this.rows = new Map()
      for (const draft of drafts) this.put(this.rows, draft)
      return this.rows
    } finally {
      this.seeding = false
    }
  }

  private put(rows: Map<string, R>, draft: Draft<R>) {
    // The id completes the record; TypeScript cannot see that through a type parameter.
    const row = { ...draft, id: draft.id ?? String(this.last + 1) } as R
    this.last = Math.max(this.last, Number(row.id) || 0) // later records come after the numbered ones
    rows.set(row.id, row)
    return row
  }

  /** All records, for seeds and the platform's own work. Handlers use `call.list`, which returns the caller's. */
  all(): R[] {
    return [...this.records.values()]
  }

  /** What somebody may see of them. */
  seenBy(viewer: Viewer): R[] {
    return this.all().filter((record) => this.isFor(record, viewer))
  }

  /** The record that another record names. */
  find(key: Key | null | undefined): R | undefined {
    return this.records.get(String(key))
  }

  /** The record that another record names, where it can't be missing. */
  get(key: Key): R {
    const row = this.find(key)
    if (!row) throw new Error(`No record ${key} among those from ${this.firstId} on`)
    return row
  }

  add(draft: Draft<R>): R {
    const row = this.put(this.records, draft)
    noted ??= { row, records: this }
    return row
  }

  /** Lays the change over the record and hands it back. */
  update(record: R, change: Partial<Omit<R, 'id'>>): R {
    noted ??= { row: record, records: this }
    return Object.assign(record, change)
  }

  remove(record: R) {
    this.records.delete(record.id)
  }

  /** Hands back what puts the records back as they are now. */
  keep() {
    const { records, last } = this
    const shown = new Map(this.shown)
    const held = [...records.values()].map((record) => [record, copyOf(record)] as const)
    return () => {
      // The objects themselves are restored, since messages hold references to the records that they speak of.
      for (const [record, before] of held) {
        for (const name of Object.keys(record)) Reflect.deleteProperty(record, name)
        Object.assign(record, before)
      }
      this.rows = new Map(held.map(([record]) => [record.id, record]))
      this.last = last
      this.shown = shown
    }
  }

  /** Forgets what was written: the seed runs anew. */
  reset() {
    this.rows = undefined
    this.shown.clear()
  }
}

/** Forgets what was written. All seeds run at once: a later one would take up what has been written since. */
export function startAnew() {
  for (const records of collections) records.reset()
  for (const records of collections) records.all()
}

/** All records as one text, by which a call that changes some is told from one that only reads. */
export const written = () => JSON.stringify(collections.map((records) => records.all()))

/** A merchant's part of a collection, for seeds. */
export const partOf = <R extends Row & { merchantId?: Key }>(records: Collection<R>, merchantId: Key) =>
  records.all().filter((record) => record.merchantId === merchantId)

export type PageQuery = { page?: unknown; size?: unknown }

const count = (value: unknown, fallback: number) => {
  const number = Math.trunc(Number(value))
  return number >= 1 ? number : fallback
}

/** One page of the records that a list endpoint has found. */
export function page<Item>(records: Item[], query: PageQuery) {
  const size = Math.min(count(query.size, 10), 500)
  const start = (count(query.page, 1) - 1) * size
  return {
    records: records.slice(start, start + size),
    last: start + size >= records.length,
    totalElements: records.length,
  }
}
