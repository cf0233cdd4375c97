/*
 * Maps the type names of data forms to components and registers the map as a side effect of
 * loading. Most entries import their module on demand and pick one export from it; `custom` is
 * bundled with this file. Two names, `map` and `customerAddress`, lead to the same component. The
 * map is exported as well, and its type is merged into the registry's interface, so a new entry is
 * usable and type checked without a change elsewhere.
 */
import { lazyItem } from '@/kit/form/lazyItem'
import { registerFormItems } from '@/kit/form/registry'
import { FormCustom } from '../fields/FormCustom'

/**
 * The business types of data forms. Each draws its own field frame with the `fieldProps` that it is given, and is
 * loaded when a form first shows it.
 */
export const formItems = {
  additionFee: lazyItem(async () => (await import('../costs/FormAdditionFee')).FormAdditionFee),
  contractTemplate: lazyItem(
    async () => (await import('../machine/FormContractTemplate')).FormContractTemplate,
  ),
  custom: FormCustom, // not lazy: coming late, it would move what stands below it under a thumb
  customer: lazyItem(async () => (await import('../customer/FormCustomer')).FormCustomer),
  device: lazyItem(async () => (await import('../machine/FormDevice')).FormDevice),
  distributionContact: lazyItem(
    async () => (await import('../dispatch/FormDistributionContact')).FormDistributionContact,
  ),
  distributionCountTitle: lazyItem(
    async () => (await import('../dispatch/FormDistributionCountTitle')).FormDistributionCountTitle,
  ),
  distributionDevice: lazyItem(
    async () => (await import('../dispatch/FormDistributionDevice')).FormDistributionDevice,
  ),
  distributionHeader: lazyItem(
    async () => (await import('../dispatch/FormDistributionHeader')).FormDistributionHeader,
  ),
  distributionTags: lazyItem(
    async () => (await import('../dispatch/FormDistributionTags')).FormDistributionTags,
  ),
  enterprise: lazyItem(async () => (await import('../customer/FormEnterprise')).FormEnterprise),
  idCard: lazyItem(async () => (await import('../customer/FormIDCard')).FormIDCard),
  loadContact: lazyItem(async () => (await import('../dispatch/FormLoadContact')).FormLoadContact),
  map: lazyItem(async () => (await import('../map/FormCustomerAddress')).FormCustomerAddress),
  multiProject: lazyItem(async () => (await import('../project/FormMultiProject')).FormMultiProject),
  project: lazyItem(async () => (await import('../project/FormProject')).FormProject),
  singleEnterprise: lazyItem(
    async () => (await import('../customer/FormSingeleEnterprise')).FormSingeleEnterprise,
  ),
  storageLocation: lazyItem(async () => (await import('../machine/FormStorageLocation')).FormStorageLocation),
  transferProperty: lazyItem(
    async () => (await import('../machine/FormTransferProperty')).FormTransferProperty,
  ),
  transferTitle: lazyItem(async () => (await import('../machine/FormTransferTitle')).FormTransferTitle),
  customerAddress: lazyItem(async () => (await import('../map/FormCustomerAddress')).FormCustomerAddress),
  imageUploaderDND: lazyItem(async () => (await import('../shop/FormImageUploaderDND')).FormImageUploaderDND),
  signSubject: lazyItem(async () => (await import('../customer/FormSignSubject')).FormSignSubject),
  zelCategoryImage: lazyItem(async () => (await import('../shop/FormZELCategoryImage')).FormZELCategoryImage),
  zelCategoryPicker: lazyItem(
    async () => (await import('../shop/FormZELCategoryPicker')).FormZELCategoryPicker,
  ),
  zelMainImage: lazyItem(async () => (await import('../shop/FormZELMainImage')).FormZELMainImage),
}

// Runs on the first import only. A form that uses one of these names needs this module to have
// been loaded before it looks the name up.
registerFormItems(formItems)

/**
 * Keeps each component's own type next to its key, so the interface below follows the map by
 * itself.
 */
type Items = typeof formItems
/**
 * Extends the types of the module imported above; it has no effect at run time, where only the
 * call to `registerFormItems` counts.
 */
declare module '@/kit/form/registry' {
  // Has to be an interface, since only interfaces merge with a declaration in another file.
  interface FormItems extends Items {}
}
