import { listOf } from '@/services/listOf'

/** A descriptor as the engine sees it: what its conditions and rules mean, the kind of form knows (`formKinds.ts`). */
export type Settings = {
  type?: string
  name?: string
  required?: unknown
  visible?: unknown
  disabled?: unknown
  rules?: unknown
  clearByNames?: unknown
  tellsAgain?: unknown
  valueType?: unknown
  [setting: string]: unknown
}

export type Card = { group?: Settings; fields: number[] }

/** Cards of fields; a field outside any group is a card of its own without a `group`. */
export function groupFields(entries: readonly Settings[], hasBareFields: boolean) {
  const cards: Card[] = []
  const fields: Settings[] = []
  let open: Card | null = hasBareFields ? null : { group: {}, fields: [] }
  if (open) cards.push(open)
  const add = (field: Settings) => {
    if (open) open.fields.push(fields.length)
    else cards.push({ fields: [fields.length] })
    fields.push(field)
  }
  for (const entry of listOf(entries)) {
    if (entry.type !== 'group') {
      add(entry)
      continue
    }
    const isEnd: boolean = hasBareFields && open !== null && open.group?.name === entry.name
    open = isEnd ? null : { group: entry, fields: [] }
    if (open) cards.push(open)
    if (open && Array.isArray(entry.children)) listOf<Settings>(entry.children).forEach(add)
  }
  return { cards, fields }
}
