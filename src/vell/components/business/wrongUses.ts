// Compiled with the app and never run. Each marked line must be refused: one that compiles fails the types check.
import type { ButtonType } from '@/kit/buttonTypes'
import { formPhone, phoneRule, schemaPhone } from '@/kit/form/phoneFields'
import type { Checked, FieldDescriptor, FormField, FormHandle } from '@/kit/form/types'
import { useRequest } from '@/kit/hooks/useRequest'
import { Apis } from '@/services/apis'
import { eventEmitter } from '@/services/events'
import type { Signal } from '@/services/events'
import { valueIn } from './filter/chosen'
import { FilteredList } from './filter/FilteredList'
import type { ValuesOf } from './filter/types'

export function misnamedEvents() {
  // @ts-expect-error no such event
  eventEmitter.emit('refresh:costumer')
  // @ts-expect-error the customer is missing
  eventEmitter.emit('pick:customer')
  // @ts-expect-error carries one customer, not several
  eventEmitter.addListener('pick:customer', (customers: unknown[]) => customers.length)
}

// @ts-expect-error a submit sends nothing along, and listeners wait for a customer
export const afterSubmit: Signal[] = ['pick:customer']

export const fields: FormField<{ customerId?: number }>[] = [
  // @ts-expect-error no such type
  { name: 'customerId', type: 'custmer' },
  // @ts-expect-error no such setting
  { name: 'customerId', type: 'customer', requird: true },
  // @ts-expect-error a number
  { name: 'customerId', type: 'uploaderImage', maxFiles: '9' },
  // @ts-expect-error no such value
  { name: 'customer', type: 'customer' },
]

// @ts-expect-error draws its own frame: for `Form` only
export const schemaField: FieldDescriptor = { name: 'customerId', type: 'customer' }

// Each form hands its rules something else.
export const schemaRules: FieldDescriptor<{ phone?: string }>[] = [
  { name: 'phone', rules: [phoneRule, (phone: string) => phone.length > 0] },
  // @ts-expect-error takes {value, values}
  { name: 'phone', ...formPhone },
  // @ts-expect-error the same
  { name: 'phone', rules: [({ value }) => Boolean(value)] },
]
export const formRules: FormField<{ phone?: string }>[] = [
  { name: 'phone', rules: [({ value }: Checked<string>) => value.length > 0, ...formPhone.rules] },
  // @ts-expect-error takes the bare value
  { name: 'phone', ...schemaPhone },
  // @ts-expect-error the same
  { name: 'phone', rules: [(phone: string) => phone.length > 0] },
  // @ts-expect-error does not say what it takes
  { name: 'phone', rules: [(phone) => Boolean(phone)] },
]

export function mistakenConfigs(form: FormHandle<{ photos?: unknown[] }>) {
  // @ts-expect-error no such setting
  form.setConfigs({ photos: { maxFile: 9 } })
}

type Filters = { status: { name: string; options: { label: string; value: string }[] } }
export function misreadFilters(values: ValuesOf<Filters>) {
  // @ts-expect-error no such filter
  valueIn(values.state, 'value')
  // @ts-expect-error its options have no such member
  valueIn(values.status, 'id')
}

const rows = {
  placeholder: '',
  configs: { status: { name: '状态', options: [{ label: '待签约', value: 'WAIT_SIGN' }] } },
  onRequest: async (_: { query: { status?: string } }) => undefined,
  idOf: () => null,
  renderRow: () => null,
}
export const mistakenLists = [
  FilteredList({ ...rows, query: ({ status }) => ({ status: valueIn(status, 'value') }) }),
  // @ts-expect-error no such filter
  FilteredList({ ...rows, query: ({ state }) => ({ status: valueIn(state, 'value') }) }),
  // @ts-expect-error its options have no such member
  FilteredList({ ...rows, query: ({ status }) => ({ status: valueIn(status, 'id') }) }),
  // @ts-expect-error the endpoint takes no such value
  FilteredList({ ...rows, query: () => ({ status: 1 }) }),
  // @ts-expect-error nor such a field
  FilteredList({ ...rows, query: () => ({ status: '', serach: '' }) }),
  // @ts-expect-error no such filter to start with
  FilteredList({ ...rows, query: () => ({}), start: { state: {} } }),
  // @ts-expect-error no such event
  FilteredList({ ...rows, query: () => ({}), reloadOn: ['refresh:lits'] }),
]

const misspelled = { id: 1, phoneSumary: '已电话解决' }
export const mistakenCalls = [
  // @ts-expect-error no such field
  () => Apis.repair.contactCustomer(misspelled),
  // @ts-expect-error the same
  () => Apis.merchant.cardPack.purchase({ cardPackageId: 1, payInfo: {} }),
  // @ts-expect-error a text
  () => Apis.repair.contactCustomer({ id: 1, phoneSummary: 1 }),
  // @ts-expect-error no such field
  () => useRequest(Apis.repair.detail, { query: { repairId: 1 } }),
]

// @ts-expect-error no such look
export const look: ButtonType = 'fourht'
