import type { FormHandle } from '@/kit/form/types'
import { openConfirm } from '@/kit/overlays/dialogs'
import type { DemandLine } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { Loading, showFailure } from '@/services/overlays'
import { questions } from './questions'
import type { Owner, QuestionName } from './questions'
import {
  changeLeasingModel,
  effects,
  follow,
  setCustomerAddress,
  setCustomerSignSubjectId,
  setDevices,
  setPayDays,
  setTaxRate,
} from './rules'
import type { Configs, Facts } from './rules'
import type { Values } from './values'

type Rules = Parameters<typeof follow>[0]

export type Start = {
  facts: Facts
  values: Values
  configs: Configs
  /** What was settled before and is locked: nothing that follows from the rules changes it. */
  agreed?: readonly string[]
}

/** The overlay comes only when an answer takes long. */
const PATIENCE = 500

/** What a change of a field makes worth asking. */
const askedFor: { [Name in keyof Values]?: QuestionName[] } = {
  customerId: ['customer', 'customerSubjects'],
  customerSignSubjectId: ['customerSubjects'],
}

/** The rules to apply after each answer. Credit terms depend on who signs, so they are asked after the subjects. */
const answered: { [Name in QuestionName]?: { rules: Rules; next?: QuestionName } } = {
  customer: { rules: [setCustomerAddress] },
  customerSubjects: { rules: [setCustomerSignSubjectId], next: 'terms' },
  terms: { rules: [setPayDays] },
}

/** For a customer whose subjects could not be loaded: the one that is held signs for another. */
const withoutSubject = () => ({ values: { customerSignSubjectId: undefined } })

/** Keeps the fields of an intention's form in step with one another, and with what the server tells of them. */
export function createRules(owner: Owner, { facts: known, values, configs, agreed }: Start) {
  let form: FormHandle<Values> | undefined
  let facts = known
  /** The way of leasing for which the machines and the tax rate were chosen. */
  let { leasingModel } = values
  /** The customer for whom the signing subject signs. */
  let signsFor = values.customerId
  let running: Promise<unknown> = Promise.resolve()
  /** What could not be asked, with the form as it was then: what was typed since stays. */
  const failed = new Map<QuestionName, Values>()
  if (known.terms === undefined && values.customerSignSubjectId) failed.set('terms', values)
  /** The newest question of each kind: answers to older ones are dropped. */
  const newest: Partial<Record<QuestionName, object>> = {}

  const read = () => form?.getValues() ?? values

  /**
   * Applies rules. A field that has changed since `asked`, the form at the time of the question, stays as the user
   * left it.
   */
  function apply(rules: Rules, asked = read()) {
    const held = read()
    const outcome = follow(rules, held, facts, agreed)
    const names = Object.keys(outcome.values) as (keyof Values)[]
    const untouched = names.filter((name) => Object.is(held[name], asked[name]))
    form?.setConfigs(outcome.configs)
    form?.setValues(Object.fromEntries(untouched.map((name) => [name, outcome.values[name]])))
  }

  async function ask(name: QuestionName, asked = failed.get(name) ?? read()): Promise<void> {
    const question = {}
    newest[name] = question
    failed.delete(name)
    try {
      const answer = await questions[name](read(), owner)
      if (newest[name] !== question) return
      facts = { ...facts, [name]: answer }
    } catch (error) {
      if (newest[name] !== question) return
      // The failed question is asked again before the form is sent.
      failed.set(name, asked)
      throw error
    }
    const { rules = [], next } = answered[name] ?? {}
    apply(rules, asked)
    if (name === 'customerSubjects') signsFor = asked.customerId
    if (next && facts[next] === undefined) await ask(next, asked)
  }

  async function serve(names: readonly QuestionName[]) {
    const release = Loading.hold({ delay: PATIENCE })
    const results = await Promise.allSettled(names.map((name) => ask(name))).finally(release)
    const refused = results.find((result) => result.status === 'rejected')
    if (refused && form) showFailure(refused.reason)
  }

  function askAll(names: readonly QuestionName[], outdated = names) {
    for (const name of outdated) {
      delete newest[name]
      failed.delete(name)
      facts = { ...facts, [name]: undefined }
    }
    running = Promise.all([running, serve(names)])
    return running
  }

  const hasOtherModel = () => read().leasingModel !== leasingModel

  async function chooseLeasingModel() {
    if (!hasOtherModel()) return
    if (leasingModel) {
      const isSure = await openConfirm({
        title: '是否修改租赁方式',
        text: '更换租赁方式将清空已选设备与税率，确认要更换租赁方式吗？',
      })
      if (!isSure) return form?.setValues({ leasingModel })
      if (!hasOtherModel()) return
    }
    apply([changeLeasingModel(!leasingModel), setTaxRate, setDevices])
    leasingModel = read().leasingModel
  }

  async function change(name: keyof Values) {
    if (name === 'leasingModel') return chooseLeasingModel()
    if (name === 'customerSignSubjectId') signsFor = read().customerId
    apply(effects[name] ?? [])
    const names = askedFor[name]
    if (names) await askAll(names, [...names, 'terms'])
    // Credit terms that could not be loaded are asked for again with each choice, but not with each digit of the freight.
    else if (facts.terms === undefined && name !== 'logisticFee' && effects[name]?.includes(setPayDays))
      await askAll(['terms'])
  }

  return {
    read,
    change,

    /**
     * Waits for what the server is still to tell; a failure is shown, and keeps nobody from going on. Whoever has left
     * the form meanwhile has nothing more to send: it stops without a word.
     */
    async flush() {
      await running
      if (failed.size) await serve([...failed.keys()])
      if (!form) throw new Error()
      if (!isSameId(read().customerId, signsFor)) apply([withoutSubject])
    },

    /** The customer was changed elsewhere: what is typed here stays. */
    refresh: () => askAll(['customer', 'customerSubjects']),

    /** Replaces the machines after the server has refused some of them. */
    setLines(devices: DemandLine[]) {
      form?.setValues({ devices })
      void change('devices')
    },

    /** Fills in the form, once it is there. */
    start(handle: FormHandle<Values>) {
      form = handle
      handle.setConfigs(configs)
      handle.setValues(values)
    },

    stop() {
      form = undefined
    },
  }
}

export type FormRules = ReturnType<typeof createRules>
