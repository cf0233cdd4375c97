import type { Id } from '@/services/apis/types'

/** Numbers that look random and are the same at every start, so that tests and screenshots can name records. */
export class Random {
  constructor(private state: number) {}

  /** A fraction from 0 to below 1. */
  next() {
    this.state = (this.state + 0x6d2b79f5) | 0
    let mixed = Math.imul(this.state ^ (this.state >>> 15), 1 | this.state)
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32
  }

  /** A whole number; both ends may come. */
  int(from: number, to: number) {
    return from + Math.floor(this.next() * (to - from + 1))
  }

  pick<Item>(items: readonly Item[]): Item {
    const item = items[this.int(0, items.length - 1)]
    if (item === undefined) throw new Error('Nothing to pick from')
    return item
  }

  chance(share: number) {
    return this.next() < share
  }

  digits(length: number) {
    return Array.from({ length }, () => this.int(0, 9)).join('')
  }
}

export type Row = { id: string }

/** A record before it is stored: without an id it gets the collection's next one. */
export type Draft<R extends Row> = Omit<R, 'id'> & { id?: string }

/**
 * The records of one kind, in memory. Its seed runs when the first record is asked for, so a seed may
 * use the records of other collections; two seeds that need each other are an error.
 */
export class Collection<R extends Row> {
  private rows?: Map<string, R>
  private last = 0
  private seeding = false

  constructor(
    /** The first id; start each collection elsewhere, so that an id of the wrong kind finds nothing. */
    private firstId: number,
    private seed: (random: Random) => Draft<R>[],
  ) {}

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

  all(): R[] {
    return [...this.records.values()]
  }

  filter(test: (row: R) => boolean): R[] {
    return this.all().filter(test)
  }

  find(id: Id | null | undefined): R | undefined {
    return this.records.get(String(id))
  }

  /** The record that must exist, for references between seeded records. */
  get(id: Id): R {
    const row = this.find(id)
    if (!row) throw new Error(`No record ${id} among those from ${this.firstId} on`)
    return row
  }

  add(draft: Draft<R>): R {
    return this.put(this.records, draft)
  }

  /** Lays the change over the record and hands it back; nothing when there is no such record. */
  update(id: Id | null | undefined, change: Partial<Omit<R, 'id'>>): R | undefined {
    const row = this.find(id)
    return row && Object.assign(row, change)
  }

  remove(id: Id | null | undefined) {
    return this.records.delete(String(id))
  }
}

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
