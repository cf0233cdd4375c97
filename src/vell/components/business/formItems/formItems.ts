import { lazyItem } from '@/kit/form/lazyItem'
import { registerFormItems } from '@/kit/form/registry'

/**
 * The business types of data forms. Each draws its own field frame with the `fieldProps` that it is given, and is
 * loaded when a form first shows it.
 */
export const formItems = {
  additionFee: lazyItem(async () => (await import('./FormAdditionFee')).FormAdditionFee),
  contractTemplate: lazyItem(async () => (await import('./FormContractTemplate')).FormContractTemplate),
  custom: lazyItem(async () => (await import('./FormCustom')).FormCustom),
  customer: lazyItem(async () => (await import('./FormCustomer')).FormCustomer),
  device: lazyItem(async () => (await import('./FormDevice')).FormDevice),
  distributionContact: lazyItem(
    async () => (await import('./distribution/FormDistributionContact')).FormDistributionContact,
  ),
  distributionCountTitle: lazyItem(
    async () => (await import('./distribution/FormDistributionCountTitle')).FormDistributionCountTitle,
  ),
  distributionDevice: lazyItem(
    async () => (await import('./distribution/FormDistributionDevice')).FormDistributionDevice,
  ),
  distributionHeader: lazyItem(
    async () => (await import('./distribution/FormDistributionHeader')).FormDistributionHeader,
  ),
  distributionTags: lazyItem(
    async () => (await import('./distribution/FormDistributionTags')).FormDistributionTags,
  ),
  enterprise: lazyItem(async () => (await import('./FormEnterprise')).FormEnterprise),
  idCard: lazyItem(async () => (await import('./FormIDCard')).FormIDCard),
  loadContact: lazyItem(async () => (await import('./distribution/FormLoadContact')).FormLoadContact),
  map: lazyItem(async () => (await import('./FormCustomerAddress')).FormCustomerAddress),
  multiProject: lazyItem(async () => (await import('./FormMultiProject')).FormMultiProject),
  project: lazyItem(async () => (await import('./FormProject')).FormProject),
  singleEnterprise: lazyItem(async () => (await import('./FormSingeleEnterprise')).FormSingeleEnterprise),
  storageLocation: lazyItem(async () => (await import('./FormStorageLocation')).FormStorageLocation),
  transferProperty: lazyItem(async () => (await import('./FormTransferProperty')).FormTransferProperty),
  transferTitle: lazyItem(async () => (await import('./FormTransferTitle')).FormTransferTitle),
  customerAddress: lazyItem(async () => (await import('./FormCustomerAddress')).FormCustomerAddress),
  imageUploaderDND: lazyItem(async () => (await import('./FormImageUploaderDND')).FormImageUploaderDND),
  signSubject: lazyItem(async () => (await import('./FormSignSubject')).FormSignSubject),
  zelCategoryImage: lazyItem(async () => (await import('./FormZELCategoryImage')).FormZELCategoryImage),
  zelCategoryPicker: lazyItem(async () => (await import('./FormZELCategoryPicker')).FormZELCategoryPicker),
  zelMainImage: lazyItem(async () => (await import('./FormZELMainImage')).FormZELMainImage),
}

registerFormItems(formItems)
