import { idCardField } from '@/kit/form/idCardField'
import { schemaPhone } from '@/kit/form/phoneFields'
import type { BareValue, FieldDescriptor } from '@/kit/form/types'

export type PersonValues = { authorizerName: string; authorizerIdNumber: string; authorizerPhone: string }

const birthday = '(0\\d|1[0-2])([0-2]\\d|3[01])'
const identityNumber = new RegExp(
  `^[1-9](\\d{7}${birthday}\\d{3}|\\d{5}[1-9]\\d{3}${birthday}\\d{3}[\\dXx])$`,
)

export const isIdentityNumber = (text: unknown) => typeof text === 'string' && identityNumber.test(text)

export const personFields = (isPhoneLocked: boolean): FieldDescriptor<PersonValues>[] => [
  { type: 'group', name: 'person' },
  { name: 'authorizerName', label: '姓名', required: true, multiline: false },
  {
    name: 'authorizerIdNumber',
    label: '身份证号码',
    required: true,
    multiline: false,
    ...idCardField,
    rules: [(number: BareValue) => isIdentityNumber(number) || '请输入正确身份证'],
  },
  { ...schemaPhone, name: 'authorizerPhone', label: '手机号', required: true, disabled: isPhoneLocked },
]
