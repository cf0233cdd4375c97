import '@/components/business/fieldTypes/fieldTypes'
import '@/components/business/fieldTypes/formItems'
import { isVerified } from '@/components/business/customer/CustomerBadges'
import { salesPersonLabels } from '@/components/business/customer/customerKinds'
import type { CustomerKind } from '@/components/business/customer/customerKinds'
import { yesOrNo } from '@/components/business/fields/yesOrNo'
import { formPhone } from '@/kit/form/phoneFields'
import type { Checked, FormField } from '@/kit/form/types'
import { Apis } from '@/services/apis'
import type { DictItem } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { AddressLabel } from './AddressLabel'
import type { Loaded } from './loadForm'
import { nameHelp } from './NameHelp'
import { offered } from './values'
import type { Values } from './values'

const isWritten = ({ value }: Checked<string | null>) => Boolean(value?.trim()) || '必填'

/** The fixed types of an excavator merchant's customers. */
const excavatorTypes: DictItem[] = [
  { code: 'EXCAVATOR_PERSON', name: '个人客户' },
  { code: 'EXCAVATOR_GENERAL_ENTERPRISE', name: '企业客户' },
  { code: 'EXCAVATOR_STATE_ENTERPRISE', name: '国央企客户' },
]

async function loadTypes() {
  return listOf(await Apis.common.getDictList({ dictType: 'FRANCHISING_CUSTOMER_TYPE' }))
}

async function loadSources() {
  const sources = await Apis.common.getDictListNew({ dictType: 'FRANCHISING_CUSTOMER_SOURCE' })
  return listOf(sources).filter(({ selectFlag }) => selectFlag === 1)
}

/** Options that load after the form is shown: on a weak network the other fields can be filled in meanwhile. */
const coming = (load: () => Promise<DictItem[]>, code?: string | null, name?: string | null) => ({
  options: offered([], code, name),
  request: async () => offered(await load(), code, name),
})

type Options = {
  kind: CustomerKind
  loaded: Loaded
  canChangeSales: boolean
  onFillAddress: () => void
}

export function fieldsOf({ kind, loaded, canChangeSales, onFillAddress }: Options): FormField<Values>[] {
  const { mode, record, staff } = loaded
  const { customerType, customerTypeDesc, customerSource, customerSourceDesc } = record
  const isStandard = kind === 'standard'
  const verified = isVerified(record)
  const isEdit = mode === 'edit'
  return [
    { type: 'group', name: 'group1' },
    {
      name: 'name',
      label: '客户对接人姓名',
      required: true,
      disabled: verified,
      maxLength: isStandard ? undefined : 20,
      rules: [isWritten],
      helpText: nameHelp(isStandard ? record : { name: record.name }),
    },
    {
      name: 'phone',
      label: '联系电话',
      // The phone cannot be edited, so an old record without one must still be savable.
      required: !isEdit || Boolean(record.phone),
      disabled: isEdit,
      ...formPhone,
      ...(isEdit && { rules: [] }),
    },
    {
      name: 'idCard',
      label: '身份证号码',
      type: 'idCard',
      tellsAgain: true,
      disabled: verified,
      customerName: record.name,
      verified,
    },
    {
      name: 'keyCustomer',
      label: '是否重点客户',
      type: 'radio',
      required: isStandard,
      options: yesOrNo(1, 2),
    },
    isStandard
      ? {
          name: 'contactAddress',
          label: '通讯地址',
          renderLabel: <AddressLabel text="通讯地址" onFill={onFillAddress} />,
          type: 'customerAddress',
          required: true,
          readOnly: false,
        }
      : { name: 'contactAddress', label: '通讯地址', type: 'map' },

    { type: 'group', name: 'group2' },
    {
      name: 'salesBdId',
      label: salesPersonLabels[kind],
      type: 'picker',
      required: true,
      // A user who may not change the salesman still has to choose one where there is none.
      disabled: !canChangeSales && Boolean(loaded.values.salesBdId),
      options: staff,
      labelKey: 'name',
      valueKey: 'id',
    },
    { name: 'generalContractor', label: '客户是否总包', type: 'radio', options: yesOrNo() },
    {
      name: 'customerType',
      label: '客户类型',
      type: 'picker',
      required: !isStandard,
      ...(isStandard
        ? coming(loadTypes, customerType, customerTypeDesc)
        : { options: offered(excavatorTypes, customerType, customerTypeDesc) }),
      labelKey: 'name',
      valueKey: 'code',
    },
    {
      name: 'customerSource',
      label: '客户来源',
      type: 'picker',
      visible: isStandard,
      ...coming(loadSources, customerSource, customerSourceDesc),
      labelKey: 'name',
      valueKey: 'code',
    },

    { type: 'group', name: 'group3' },
    { name: 'enterpriseList', label: '所属企业', type: 'enterprise' },
  ]
}
