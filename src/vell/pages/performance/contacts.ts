import { schemaPhone } from '@/kit/form/phoneFields'
import type { SiteContact } from '@/services/apis/types'
import { isRecord } from '@/services/isRecord'
import { listOf } from '@/services/listOf'
import { isPhoneNumber } from '@/services/phoneNumber'

type Contacts = SiteContact[] | null | undefined

type Options<Name extends string, Phone extends string> = {
  names: [name: Name, phone: Phone]
  label: string
  contacts: Contacts
  /** What both fields hold. */
  kept?: { read: () => { [Field in Name | Phone]?: string } | undefined }
  /** From how many letters on people are suggested: 1, or -1 for always. */
  triggerLength: -1 | 1
  mostLetters?: number
}

/** Who is on the site, and his number. */
export function contactFields<Name extends string, Phone extends string>(options: Options<Name, Phone>) {
  const { names, label, contacts, kept, triggerLength, mostLetters } = options
  const people = listOf(contacts).map(({ contactsName, contactsPhone }, key) => ({
    key,
    contactsName,
    name: listOf([contactsName, contactsPhone]).join(' ').trim(),
  }))
  const fitting = (text = '') => people.filter(({ name }) => name.includes(text))
  /** Of the order's people those who fit: none for a whole number, nor beside a name or number that is nobody's. */
  const requestBeside = (other: Name | Phone) => async (text: string) =>
    isPhoneNumber(text) || !fitting(kept?.read()?.[other]).length ? [] : fitting(text)
  const shared = {
    type: 'inputSearch',
    required: true,
    multiline: false,
    triggerLength,
    pause: 650,
  } as const
  return [
    {
      ...shared,
      name: names[0],
      request: requestBeside(names[1]),
      label,
      maxLength: mostLetters,
      nameKey: 'contactsName',
    },
    {
      ...shared,
      name: names[1],
      request: requestBeside(names[0]),
      label: '联系电话',
      ...schemaPhone,
    },
  ]
}

/** Fills both fields once a person was chosen in one of them; `data` is the changed field with its new value. */
export function chosenContact<Name extends string, Phone extends string>(
  contacts: Contacts,
  data: Record<string, unknown>,
  [name, phone]: [name: Name, phone: Phone],
) {
  const chosen = Object.values(data)[0]
  const person = isRecord(chosen) && typeof chosen.key === 'number' ? listOf(contacts)[chosen.key] : undefined
  if (!person) return undefined
  const values = { [name]: person.contactsName ?? '', [phone]: person.contactsPhone ?? '' }
  return values as Record<Name | Phone, string>
}
