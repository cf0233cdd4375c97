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
