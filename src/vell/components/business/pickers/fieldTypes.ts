import { lazyItem } from '@/kit/form/lazyItem'
import { registerFieldTypes } from '@/kit/form/registry'

/** The business fields that both kinds of form know, each loaded when a form first shows it. */
registerFieldTypes({
  additionFee: lazyItem(async () => (await import('../formItems/AdditionFees')).AdditionFees),
  date: lazyItem(async () => (await import('./PickerDate')).PickerDate),
  district: lazyItem(async () => (await import('./placePickers')).PickerDistrict),
  inputLogisticsFee: lazyItem(async () => (await import('../formItems/InputLogisticsFee')).InputLogisticsFee),
  inputSearchDeviceScan: lazyItem(
    async () => (await import('../formItems/InputSearchDeviceScan')).InputSearchDeviceScan,
  ),
  picker: lazyItem(async () => (await import('./CascadingPicker')).CascadingPicker),
  pickerAddress: lazyItem(async () => (await import('./placePickers')).PickerAddress),
  pickerAuthorizer: lazyItem(async () => (await import('./PickerAuthorizer')).PickerAuthorizer),
  pickerBusinessDeveloper: lazyItem(async () => (await import('./recordPickers')).PickerBusinessDeveloper),
  pickerCity: lazyItem(async () => (await import('./placePickers')).PickerCity),
  pickerCustomer: lazyItem(async () => (await import('./PickerCustomer')).PickerCustomer),
  pickerDateTime: lazyItem(async () => (await import('./PickerDateTime')).PickerDateTime),
  pickerDebtor: lazyItem(async () => (await import('./recordPickers')).PickerDebtor),
  pickerDebtProject: lazyItem(async () => (await import('./PickerDebtProject')).PickerDebtProject),
  pickerDevice: lazyItem(async () => (await import('./PickerDevice')).PickerDevice),
  pickerEnterprise: lazyItem(async () => (await import('./PickerEnterprise')).PickerEnterprise),
  pickerModifyPrice: lazyItem(async () => (await import('./PickerModifyPrice')).PickerModifyPrice),
  pickerProject: lazyItem(async () => (await import('./recordPickers')).PickerProject),
  pickerPurpose: lazyItem(async () => (await import('./PickerPurpose')).PickerPurpose),
  pickerRegion: lazyItem(async () => (await import('./placePickers')).PickerRegion),
  pickerRelateContact: lazyItem(async () => (await import('./recordPickers')).PickerRelateContact),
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
  pickerSubject: lazyItem(async () => (await import('./PickerSubject')).PickerSubject),
})
