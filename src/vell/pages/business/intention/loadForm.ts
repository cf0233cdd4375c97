import { withChosen } from '@/components/business/fields/withChosen'
import { projectOf } from '@/components/business/opportunity/projectOf'
import type { FormDescription } from '@/kit/form/DataForm'
import { describeForm } from '@/kit/form/describeForm'
import { sentConfigs } from '@/kit/form/sent'
import { Apis } from '@/services/apis'
import type { BusinessRecord, HeldId } from '@/services/apis/types'
import { constants } from '@/services/constants'
import { isRecord } from '@/services/isRecord'
import { listOf } from '@/services/listOf'
import { isLocked as hasEnded } from '../form/buttons'
import { isMissing } from '../form/payments'
import type { Start } from './createRules'
import { intentionFields } from './fields'
import { questions } from './questions'
import type { Owner } from './questions'
import {
  follow,
  setCustomerAddress,
  setCustomerSignSubjectId,
  setDevices,
  setLogisticsExemptionRule,
  setPayDays,
  setSalesBdId,
  setStoreSignSubjectId,
  setTaxRate,
  withConfigs,
} from './rules'
import type { Configs, Facts } from './rules'
import { valuesOf } from './values'
import type { Values } from './values'

const { businessGroup, businessType } = constants.common

/** The server may describe the form's fields in the place of the built-in ones. */
async function askDescription(merchantId: HeldId) {
  const scope = { bizGroup: businessGroup.RENTALS, bizType: businessType.EXCAVATOR, merchantId }
  const reply = await Apis.business.schema.get(scope)
  return describeForm<FormDescription>({ fields: intentionFields }, reply?.schemaConfig)
}

async function askFacts({ salesBdName, sign }: BusinessRecord, values: Values, owner: Owner): Promise<Facts> {
  const [staff, customer, customerSubjects, merchantSubjects, terms] = await Promise.all([
    questions.staff(values, owner),
    questions.customer(values, owner),
    questions.customerSubjects(values, owner),
    questions.merchantSubjects(values, owner),
    questions.terms(values, owner).catch(() => undefined),
  ])
  return {
    staff: withChosen(listOf(staff), values.salesBdId, salesBdName),
    customer,
    customerSubjects,
    merchantSubjects: withChosen(
      listOf(merchantSubjects),
      values.storeSignSubjectId,
      sign?.storeSignSubjectName,
    ),
    terms,
  }
}

type Chosen = { name?: string; options?: unknown; valueKey?: string; children?: unknown }

/** Codes and ids may come as texts where the options are numbers, and pickers compare strictly. */
export function asOffered(values: Values, fields: readonly unknown[], configs: Configs): Values {
  const all = listOf(fields as Chosen[]).flatMap((field) => [field, ...listOf(field.children as Chosen[])])
  const offered = all.flatMap(({ name = '', ...field }) => {
    const { options, valueKey = 'value' } = { ...field, ...configs[name as keyof Configs] } as Chosen
    const value = values[name as keyof Values]
    if (!Array.isArray(options) || value == null) return []
    const codes = listOf<unknown>(options).map((option) => isRecord(option) && option[valueKey])
    const meant = (one: unknown) => codes.find((code) => String(code) === String(one)) ?? one
    return [[name, Array.isArray(value) ? value.map(meant) : meant(value)]]
  })
  return { ...values, ...Object.fromEntries(offered) }
}

type Form = {
  description: FormDescription
  owner: Owner
  isNew?: boolean
  isLocked?: boolean
  /** Fields that neither the user nor the rules may change any more. */
  agreed?: string[]
}

/** What the form starts with. What is agreed already is shown as it was, whatever the rules say by now. */
async function prepare(
  record: BusinessRecord,
  preset: object | null | undefined,
  form: Form,
): Promise<Start> {
  const { description, owner, isNew = false, isLocked } = form
  const stored = asOffered(valuesOf(record, preset), description.fields ?? [], {})
  const agreed = listOf(form.agreed).filter((name) => !isMissing(stored[name as keyof Values]))
  const facts = await askFacts(record, stored, owner)
  const { configs: following, values } = follow(
    [
      setSalesBdId(isNew),
      setCustomerAddress,
      setCustomerSignSubjectId,
      setStoreSignSubjectId,
      setPayDays,
      setTaxRate,
      setDevices,
      setLogisticsExemptionRule,
    ],
    stored,
    facts,
    agreed,
  )
  const configs = withConfigs(following, { projectId: { record: projectOf(record) } })
  const shown = isLocked ? stored : { ...stored, ...values }
  return { facts, configs, agreed, values: asOffered(shown, description.fields ?? [], configs) }
}

type Store = { storeId?: HeldId; merchantId?: HeldId }

type Intention = Store & { id?: HeldId; isCopy?: boolean; readOnly?: boolean; preset?: object | null }

/** Everything that the form of an intention has to know before it can be filled in. */
export async function loadIntention({ id, isCopy, readOnly, preset, ...store }: Intention) {
  const isNew = id == null
  const [description, found] = await Promise.all([
    askDescription(store.merchantId),
    isNew ? undefined : Apis.business.get({ id }),
  ])
  const record = found ?? {}
  const owner = { ...store, record: { businessId: record.id } }
  const isLocked = Boolean(readOnly) || (!isCopy && hasEnded(record))
  const start = await prepare(record, preset, { description, owner, isNew, isLocked })
  // This type of field also lets the user add a signing subject.
  const configs = withConfigs(start.configs, { customerSignSubjectId: { type: 'signSubject' } })
  return { description, record, owner, isLocked, start: { ...start, configs } }
}

/** The same for a contract made from an intention: what was agreed in the intention stays. */
export async function loadContract({ id, ...store }: Store & { id?: HeldId }) {
  const [description, found] = await Promise.all([
    askDescription(store.merchantId),
    Apis.excavator.contract.preEditInfo({ contractId: id }),
  ])
  const { unEditableFields, requiredFields, ...record } = found ?? {}
  const owner = { ...store, record: { id: record.id } }
  const agreed = listOf(unEditableFields)
  const start = await prepare(record, undefined, { description, owner, agreed })
  const named = (names: string[], settings: object) =>
    sentConfigs(Object.fromEntries(names.map((name) => [name, settings])))
  const configs = [
    named(agreed, { disabled: true }),
    named(listOf(requiredFields), { required: true }),
    start.configs,
  ].reduce(withConfigs)
  // The list of machines is final, but each machine's details can be seen and completed.
  const devices = { ...start.configs.devices, disabled: true, editable: true }
  return { description, record, owner, start: { ...start, configs: { ...configs, devices } } }
}

export type LoadedIntention = Awaited<ReturnType<typeof loadIntention>>
export type LoadedContract = Awaited<ReturnType<typeof loadContract>>
