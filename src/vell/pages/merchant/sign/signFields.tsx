import { idCardField } from '@/kit/form/idCardField'
import { formPhone } from '@/kit/form/phoneFields'
import type { Checked, FormField } from '@/kit/form/types'
import { Text } from '@/kit/Text'
import type { EnterpriseSubject } from '@/services/apis/types'
import { isIdCardNumber } from '@/services/isIdCardNumber'
import { identity } from './contract'
import type { SignContract } from './contract'
import { EnterpriseInfo } from './EnterpriseInfo'

const signedBy =
  (type: number) =>
  ({ values }: { values: SignContract }) =>
    Number(values.identityType) === type
const byOperator = signedBy(identity.operator)
const byLegalPerson = signedBy(identity.legalPerson)

const idCardRule = ({ value }: Checked) => isIdCardNumber(value) || '身份证号码格式不正确'

export const signFields = (enterprise: EnterpriseSubject): FormField<SignContract>[] => [
  { type: 'group' },
  { type: 'custom', children: <EnterpriseInfo data={enterprise} /> },
  { type: 'group' },
  {
    name: 'identityType',
    type: 'selector',
    label: '您的身份',
    columns: 2,
    options: [
      { label: '法人', value: identity.legalPerson },
      { label: '经营人', value: identity.operator },
    ],
    required: true,
    helpText: '若您不是法人请选择经营人',
  },
  { type: 'group', title: '经营人信息' },
  {
    name: 'identityName',
    label: '您的姓名',
    required: true,
    visible: byOperator,
    clearByNames: ['identityType'],
  },
  {
    name: 'identityCardId',
    label: '您的身份证号',
    required: true,
    ...idCardField,
    rules: [idCardRule],
    visible: byOperator,
    clearByNames: ['identityType'],
  },
  { type: 'group', title: '法人信息' },
  { name: 'legalPersonName', label: '法人姓名', required: true, disabled: true },
  {
    name: 'legalPersonIdNumber',
    label: '法人身份证号',
    required: true,
    ...idCardField,
    rules: [idCardRule],
    visible: byLegalPerson,
    clearByNames: ['identityType'],
  },
  {
    name: 'legalPersonPhone',
    label: '法人手机号',
    placeholder: '请输入法人手机号',
    required: true,
    ...formPhone,
    visible: byOperator,
    clearByNames: ['identityType'],
    helpText: <Text style="text-12 text-warning">企业认证签约链接将以短信形式发送到该手机号</Text>,
  },
  { type: 'group', title: '收款信息' },
  { name: 'bankAccountName', label: '开户名', required: true, disabled: true },
  {
    name: 'bankAccount',
    label: '银行账号',
    maxLength: 50,
    keyboardType: 'number-pad',
    selectTextOnFocus: false,
    required: true,
  },
  { name: 'headBankName', label: '银行开户行', maxLength: 50, required: true },
  { name: 'bankAddress', type: 'district', label: '开户行所在省市', required: true },
  {
    name: 'bankName',
    label: '银行开户支行全称',
    maxLength: 50,
    required: true,
    helpText: '例如：招商银行广州珠江新城支行',
  },
]
