import { isPhoneNumber, PHONE_LENGTH } from '@/services/phoneNumber'
import type { BareValue } from './types'

const typed = { maxLength: PHONE_LENGTH, keyboardType: 'phone-pad' } as const

const check = (phone: unknown) => isPhoneNumber(phone) || '请输入正确手机号'

export const phoneRule = (phone: BareValue) => check(phone)

/** What makes a text field of `SchemaForm` one for a phone number. */
export const schemaPhone = { ...typed, rules: [phoneRule] }

/** The same in `Form`, whose rules get something else. */
export const formPhone = { ...typed, rules: [({ value }: { value: unknown }) => check(value)] }
