import { registerFieldTypes } from '@/kit/form/registry'
import { Picker } from './Picker'

registerFieldTypes({
  picker: Picker,
  pickerAddress: Picker.Address,
  pickerAuthorizer: Picker.Authorizer,
  pickerBusinessDeveloper: Picker.BusinessDeveloper,
  pickerCity: Picker.City,
  pickerCustomer: Picker.Customer,
  pickerDateTime: Picker.DateTime,
  pickerDebtor: Picker.Debtor,
  pickerDebtProject: Picker.DebtProject,
  pickerDevice: Picker.Device,
  pickerEnterprise: Picker.Enterprise,
  pickerModifyPrice: Picker.ModifyPrice,
  pickerProject: Picker.Project,
  pickerPurpose: Picker.Purpose,
  pickerRegion: Picker.Region,
  pickerRelateContact: Picker.PickerRelateContact,
  pickerSubject: Picker.Subject,
})
