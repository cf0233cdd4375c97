/*
 * Gathers the pickers and inputs of the business folders under short type names and hands them to
 * the form registry as one map. An entry holds only a function that imports a component's module
 * and returns one export of it, so a name can be known before its code has arrived. Nothing is
 * exported: the module works through its side effect, and has to be imported before a form looks
 * up one of these names. The same map also feeds the types, so that run time and type checks share
 * one list.
 */
import { lazyItem } from '@/kit/form/lazyItem'
import { registerFieldTypes } from '@/kit/form/registry'

/** The business fields that both kinds of form know, each loaded when a form first shows it. */
const items = {
  additionFee: lazyItem(async () => (await import('../costs/AdditionFees')).AdditionFees),
  date: lazyItem(async () => (await import('../fields/PickerDate')).PickerDate),
  district: lazyItem(async () => (await import('../map/PickerDistrict')).PickerDistrict),
  inputLogisticsFee: lazyItem(async () => (await import('../costs/InputLogisticsFee')).InputLogisticsFee),
  inputSearchDeviceScan: lazyItem(
    async () => (await import('../machine/InputSearchDeviceScan')).InputSearchDeviceScan,
  ),
  modelChoice: lazyItem(async () => (await import('../machine/ModelChoice')).ModelChoice),
  picker: lazyItem(async () => (await import('../fields/CascadingPicker')).CascadingPicker),
  pickerAddress: lazyItem(async () => (await import('../map/placePickers')).PickerAddress),
  pickerAuthorizer: lazyItem(async () => (await import('../customer/PickerAuthorizer')).PickerAuthorizer),
  pickerBusinessDeveloper: lazyItem(
    async () => (await import('../customer/recordPickers')).PickerBusinessDeveloper,
  ),
  pickerCity: lazyItem(async () => (await import('../map/placePickers')).PickerCity),
  pickerCustomer: lazyItem(async () => (await import('../customer/PickerCustomer')).PickerCustomer),
  pickerDateTime: lazyItem(async () => (await import('../fields/PickerDateTime')).PickerDateTime),
  pickerDebtor: lazyItem(async () => (await import('../customer/recordPickers')).PickerDebtor),
  pickerDebtProject: lazyItem(async () => (await import('../project/PickerDebtProject')).PickerDebtProject),
  pickerDevice: lazyItem(async () => (await import('../machine/PickerDevice')).PickerDevice),
  pickerEnterprise: lazyItem(async () => (await import('../customer/PickerEnterprise')).PickerEnterprise),
  pickerModifyPrice: lazyItem(async () => (await import('../costs/PickerModifyPrice')).PickerModifyPrice),
  pickerProject: lazyItem(async () => (await import('../customer/recordPickers')).PickerProject),
  pickerPurpose: lazyItem(async () => (await import('../customer/PickerPurpose')).PickerPurpose),
  pickerRegion: lazyItem(async () => (await import('../map/placePickers')).PickerRegion),
  pickerRelateContact: lazyItem(async () => (await import('../customer/recordPickers')).PickerRelateContact),
  pickerRepairExtraCost: lazyItem(
    async () => (await import('../repair/PickerRepairExtraCost')).PickerRepairExtraCost,
  ),
  pickerRepairParts: lazyItem(async () => (await import('../repair/PickerRepairParts')).PickerRepairParts),
  pickerRepairPartsCost: lazyItem(
    async () => (await import('../repair/PickerRepairPartsCost')).PickerRepairPartsCost,
  ),
  pickerRepairPartsExcavator: lazyItem(
    async () => (await import('../repair/PickerRepairParts')).PickerRepairPartsExcavator,
  ),
  pickerSubject: lazyItem(async () => (await import('../customer/PickerSubject')).PickerSubject),
}

// Stands at module level, below the finished map, so it runs once, when the module is first
// evaluated; further imports do not repeat it.
registerFieldTypes(items)

/**
 * Taken from the value, so that a key added to or removed from the map changes the accepted type
 * names without a second list.
 */
type Items = typeof items
/**
 * The path has to name the same module as the import above. As this file has imports of its own,
 * the block extends that module's types instead of declaring a new module.
 */
declare module '@/kit/form/registry' {
  // Interfaces of one name merge, which a type alias could not do; the body stays empty because
  // the members come through `extends`.
  interface FieldTypes extends Items {}
}
