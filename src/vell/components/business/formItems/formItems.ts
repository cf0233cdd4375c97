import { lazyItem } from '@/kit/form/lazyItem'
import { registerFormItems } from '@/kit/form/registry'

/**
 * The business types of data forms. Each draws its own field frame with the `fieldProps` that it is given, and is
 * loaded when a form first shows it.
 */
export const formItems = {
  contractTemplate: lazyItem(async () => (await import('./FormContractTemplate')).FormContractTemplate),
  custom: lazyItem(async () => (await import('./FormCustom')).FormCustom),
  customer: lazyItem(async () => (await import('./FormCustomer')).FormCustomer),
  device: lazyItem(async () => (await import('./FormDevice')).FormDevice),
  enterprise: lazyItem(async () => (await import('./FormEnterprise')).FormEnterprise),
  idCard: lazyItem(async () => (await import('./FormIDCard')).FormIDCard),
  multiProject: lazyItem(async () => (await import('./FormMultiProject')).FormMultiProject),
  project: lazyItem(async () => (await import('./FormProject')).FormProject),
  singleEnterprise: lazyItem(async () => (await import('./FormSingeleEnterprise')).FormSingeleEnterprise),
}

registerFormItems(formItems)
