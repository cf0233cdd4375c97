import './areas'
import { answered, Call } from './endpoints'
import { accountOf } from './records/accounts'
import { collections } from './store'

// Nobody gets news of what he does himself, and looking for news at each of the thousands of calls takes over a minute.
jest.mock('./business/news/tellNext', () => ({ tellNext: (_: unknown, act: () => unknown) => act() }))

/** Works for a merchant that has records of almost every kind itself. */
const stranger = accountOf('13800000007')!

const textsIn = (value: unknown): string[] => {
  if (typeof value === 'string') return [value]
  return value && typeof value === 'object' ? Object.values(value).flatMap(textsIn) : []
}

/** The records that he must not see, kind by kind. */
const foreign = collections
  .map((records) => {
    const own = new Set(records.seenBy(stranger))
    return records.all().filter((record) => !own.has(record))
  })
  .filter((records) => records.length)

/** Texts that give a foreign record away: names, phones, numbers. */
const marks = new Set<string>()
const known = new Set(collections.flatMap((records) => records.seenBy(stranger)).flatMap(textsIn))
for (const text of foreign.flat().flatMap(Object.values)) {
  if (typeof text !== 'string' || text.length < 6 || /^\d{4}-/.test(text) || known.has(text)) continue
  if (marks.delete(text)) known.add(text)
  else marks.add(text)
}

/**
 * Names a record wherever an id can be sent, and says `rest` to everything else that a handler asks for. Both stand in the
 * data itself, too, so that no call repeats another one.
 */
const callWith = (id: string, rest?: string) => {
  const get = (_: Record<string, unknown>, name: string | symbol) => (/ids?$/i.test(String(name)) ? id : rest)
  return new Call('dev', new Request('http://127.0.0.1/'), new Proxy({ id, rest }, { get }), [id], stranger)
}

test('no endpoint tells or changes anything of another merchant, whatever id it is sent', async () => {
  const faults: string[] = []
  let before = JSON.stringify(foreign)
  for (const [line, handler] of answered()) {
    const told = new Set<string>()
    for (const { id } of foreign.map((records) => records.at(-1)!)) {
      for (const rest of [undefined, '1']) {
        // Who is refused learns nothing.
        const reply = await Promise.resolve(callWith(id, rest))
          .then(handler)
          .catch(() => undefined)
        for (const text of textsIn(reply)) if (marks.has(text)) told.add(text)
      }
    }
    if (told.size) faults.push(`${line} tells ${[...told].slice(0, 3).join(', ')}`)
    const after = JSON.stringify(foreign)
    if (after !== before) faults.push(`${line} changes a record`)
    before = after
  }
  expect(marks.size).toBeGreaterThan(1000)
  expect(faults).toEqual([])
})
