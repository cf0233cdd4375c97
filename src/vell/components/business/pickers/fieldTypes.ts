import { registerFieldTypes } from '@/kit/form/registry'
import { Picker } from './Picker'

registerFieldTypes({
  picker: Picker,
  pickerAuthorizer: Picker.Authorizer,
  pickerBusinessDeveloper: Picker.BusinessDeveloper,
  pickerCustomer: Picker.Customer,
  pickerDebtor: Picker.Debtor,
  pickerDebtProject: Picker.DebtProject,
  pickerDevice: Picker.Device,
  pickerEnterprise: Picker.Enterprise,
  pickerModifyPrice: Picker.ModifyPrice,
  pickerProject: Picker.Project,
  pickerPurpose: Picker.Purpose,
  pickerRelateContact: Picker.PickerRelateContact,
  pickerSubject: Picker.Subject,
})
