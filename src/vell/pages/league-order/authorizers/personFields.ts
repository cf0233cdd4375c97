import type { FieldDescriptor } from '@/kit/form/types'

export type PersonValues = { authorizerName: string; authorizerIdNumber: string; authorizerPhone: string }

const birthday = '(0\\d|1[0-2])([0-2]\\d|3[01])'
const identityNumber = new RegExp(
  `^[1-9](\\d{7}${birthday}\\d{3}|\\d{5}[1-9]\\d{3}${birthday}\\d{3}[\\dXx])$`,
)

export const isIdentityNumber = (text: unknown) => typeof text === 'string' && identityNumber.test(text)

const isPhone = (text: unknown) => /1\d{10}/.test(String(text ?? ''))

/** A phone number that somebody types by hand. */
export const phoneField = {
  required: true,
  maxLength: 11,
  keyboardType: 'phone-pad',
  rules: [(phone: unknown) => isPhone(phone) || '请输入正确手机号'],
} as const satisfies FieldDescriptor

export const personFields = (isPhoneLocked: boolean): FieldDescriptor<PersonValues>[] => [
  { type: 'group', name: 'person' },
  { name: 'authorizerName', label: '姓名', required: true, multiline: false },
  {
    name: 'authorizerIdNumber',
    label: '身份证号码',
    required: true,
    multiline: false,
    maxLength: 18,
    rules: [(number: unknown) => isIdentityNumber(number) || '请输入正确身份证'],
  },
  { ...phoneField, name: 'authorizerPhone', label: '手机号', disabled: isPhoneLocked },
]
