import type { SiteContact } from '@/services/apis/types'
import { isRecord } from '@/services/isRecord'
import { listOf } from '@/services/listOf'

type Contacts = SiteContact[] | null | undefined

const isPhone = (phone: unknown) => /^1\d{10}$/.test(String(phone))
const phoneRule = (phone: unknown) => isPhone(phone) || '请输入正确手机号'

/**
 * What suggests the order's people in the fields for name and number: those who fit what is typed, none for a whole
 * number, and none beside a name or number that is nobody's of them.
 */
function suggesting(contacts: Contacts, fewest: number) {
  const people = listOf(contacts).map(({ contactsName, contactsPhone }, key) => ({
    key,
    contactsName,
    name: listOf([contactsName, contactsPhone]).join(' ').trim(),
  }))
  const fitting = (text: string) => people.filter(({ name }) => name.includes(text))
  const typed = { name: '', phone: '' }
  return (field: keyof typeof typed) => async (text: string) => {
    typed[field] = text
    const isSettled = isPhone(text) || !Object.values(typed).every((part) => fitting(part).length)
    return isSettled || text.length < fewest ? [] : fitting(text)
  }
}

type Options<Name, Phone> = {
  names: [name: Name, phone: Phone]
  label: string
  contacts: Contacts
  /** From how many letters on people are suggested: 1, or -1 for always. */
  triggerLength: -1 | 1
  mostLetters?: number
}

/** Who is on the site, and his number. */
export function contactFields<Name extends string, Phone extends string>(options: Options<Name, Phone>) {
  const { names, label, contacts, triggerLength, mostLetters } = options
  const requestFor = suggesting(contacts, triggerLength)
  const shared = {
    type: 'inputSearch',
    required: true,
    multiline: false,
    triggerLength: -1, // a field that is emptied has to say so too
    pause: 650,
  } as const
  return [
    {
      ...shared,
      name: names[0],
      request: requestFor('name'),
      label,
      maxLength: mostLetters,
      nameKey: 'contactsName',
    },
    {
      ...shared,
      name: names[1],
      request: requestFor('phone'),
      label: '联系电话',
      maxLength: 11,
      keyboardType: 'phone-pad' as const,
      rules: [phoneRule],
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
