import type { SchemaFormHandle } from '@/kit/form/types'
import type { Phase, Source } from '@/kit/ListStatus'
import { afterPaint } from '@/services/afterPaint'
import type { BusinessRecord, DemandLine } from '@/services/apis/types'
import { Apis } from '@/services/apis'
import { isSameId } from '@/services/isSameId'
import { Loading, showFailure } from '@/services/overlays'
import { askedFor, inquiries, later } from './inquiries'
import type { InquiryName, Owner } from './inquiries'
import { effects, numbersOf, settled } from './rules'
import { proposed } from './payments'
import type { PaymentName } from './payments'
import type { Facts } from './rules'
import { settingsOf } from './settings'
import { withStored } from './stored'
import type { Values } from './values'

/** Milliseconds without a change after which the server is asked. */
const PAUSE = 500

type Form = SchemaFormHandle<Values>

type Start = { record: BusinessRecord; facts: Facts; values: Values }

/** The server's answers that no longer hold once another customer or project is chosen. */
const forgotten = {
  customerId: ['address', 'customerSubjects', 'terms'],
  projectId: ['customerSubjects', 'prices', 'stock'],
} satisfies Record<string, (keyof Facts)[]>

type Party = keyof typeof forgotten
const isParty = (name: string): name is Party => name in forgotten

/**
 * Keeps the form's fields in step with one another. What follows from a change alone happens at once; the server's
 * answers come later and are applied to the values that the form holds by then.
 */
export function createRules(owner: Owner, start: Start) {
  let form: Form | undefined
  let { facts, values: held } = start
  /** The values that the rules have applied already. */
  let seen = held
  let timer: ReturnType<typeof setTimeout> | undefined
  let running: Promise<unknown> = Promise.resolve()
  const wanted = new Set<InquiryName>()
  /** Payment terms agreed for another signing subject and not edited since: the next credit terms replace them once. */
  const outdated = new Set<PaymentName>()
  /** The newest question of each kind: answers to older ones are dropped. */
  const newest: Partial<Record<InquiryName, object>> = {}
  const phases: Partial<Record<InquiryName, Phase>> = {}

  const read = () => form?.getFieldsValue()[0] ?? held
  const write = (changes: Partial<Values>) => {
    if (!Object.keys(changes).length) return
    form?.setFieldsValue(changes)
    seen = { ...seen, ...changes }
  }
  const hold = () => {
    held = read()
  }

  function askFreight(outboundInfos?: unknown) {
    const { storeId, merchantId } = owner
    const { projectId, devices, entryDate } = read()
    const query = { storeId, merchantId, projectId, devices, entryDate, outboundInfos }
    return Apis.business.freightPriceCalc(query)
  }
  /** The loading state for a picker whose options come from the server, and a way to ask again. */
  const sourceOf = (name: InquiryName): Source => ({
    phase: phases[name] ?? 'idle',
    refresh() {
      void flush()
      draw()
    },
  })
  /** How the fields look by what is known now. */
  const settings = () => settingsOf(held, facts, { askFreight, sourceOf })
  const draw = () => form?.setFieldsConfig(settings())

  function takeTerms() {
    write(settled(read(), facts, [...outdated]))
    outdated.clear()
  }

  async function ask(name: InquiryName) {
    const question = {}
    newest[name] = question
    phases[name] = 'loading'
    const isNewest = () => newest[name] === question
    try {
      const answer = await inquiries[name](read(), owner, facts)
      if (!isNewest()) return
      facts = withStored({ ...facts, ...answer }, start.record, read())
      phases[name] = 'idle'
      if (name === 'terms' && outdated.size) takeTerms()
    } catch (error) {
      if (!isNewest()) return
      // The failed question is asked again with the next change, or before the form is sent.
      wanted.add(name)
      phases[name] = 'failed'
      throw error
    }
  }

  function show() {
    write(settled(read(), facts))
    // The customer's address is filled in only once: if the user empties the field, it stays empty.
    facts = { ...facts, address: undefined }
    hold()
    draw()
  }

  async function serve(isQuiet = false) {
    const names = [...wanted]
    wanted.clear()
    if (names.length) {
      const release = isQuiet ? undefined : Loading.hold({ delay: PAUSE })
      const results = await Promise.allSettled(names.map(ask)).finally(() => release?.())
      const failed = results.find((result) => result.status === 'rejected')
      if (failed && form) showFailure(failed.reason)
    }
    show()
  }

  /** Asks the server all open questions now. A failure is shown, but the user can go on. */
  function flush() {
    clearTimeout(timer)
    running = Promise.all([running, serve()])
    return running
  }

  function want(names: readonly InquiryName[]) {
    for (const name of names) {
      wanted.add(name)
      phases[name] = 'loading'
      delete newest[name]
    }
  }

  /** Resets all fields except customer and project, and drops the answers that belonged to the previous one. */
  function restart(party: Party) {
    const { id, customerId, projectId } = read()
    form?.resetFields()
    seen = read()
    write({ id, customerId, projectId })
    const rest = Object.entries(facts).filter(([name]) => !(forgotten[party] as string[]).includes(name))
    facts = Object.fromEntries(rest)
    for (const name of forgotten[party]) delete newest[name]
  }

  function change(name: keyof Values, data?: unknown) {
    const values = read()
    const before = seen
    seen = { ...seen, [name]: values[name] }
    outdated.delete(name as PaymentName)
    if (isParty(name)) {
      if (!isSameId(before[name], values[name])) {
        // Fields filled in before any customer or project was chosen belong to no other one: they stay.
        if (before[name]) restart(name)
        // Machine prices depend on the project, so those fetched without one are dropped.
        else if (name === 'projectId') facts = { ...facts, prices: undefined }
      }
    } else {
      if (name === 'customerSignSubjectId') for (const amount of proposed) outdated.add(amount)
      write(effects[name]?.(values, facts, { numbers: numbersOf(before.devices), data }) ?? {})
    }
    hold()
    const names = askedFor[name] ?? []
    want(names)
    // A freight that is being calculated must hear at once that somebody else brings the machines.
    if (names.length || name === 'logisticsMethods') draw()
    clearTimeout(timer)
    timer = setTimeout(() => void flush(), PAUSE)
  }

  want(later)

  return {
    change,

    /** Waits until all that is typed has been dealt with. For a form that was left meanwhile it stops without a word. */
    async flush() {
      await flush().finally(Loading.hold({ delay: PAUSE }))
      if (!form) throw new Error()
    },

    /** Replaces the machines after the server has refused some of them. */
    setLines(devices: DemandLine[]) {
      form?.setFieldsValue({ devices })
      change('devices')
    },

    /** The customer was changed elsewhere: what is typed here stays. */
    refresh() {
      want(['address', 'customerSubjects', 'terms', 'taxRates'])
      return flush()
    },

    read,

    settings,

    /** Called once the form shows its starting values; the other answers come while the user fills it in. */
    start(handle: Form) {
      form = handle
      timer = afterPaint(() => {
        running = serve(true)
      })
    },

    stop() {
      clearTimeout(timer)
      form = undefined
    },
  }
}

export type FormRules = ReturnType<typeof createRules>
