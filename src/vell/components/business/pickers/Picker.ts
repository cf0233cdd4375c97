import { PickerRepairExtraCost } from '../repair/PickerRepairExtraCost'
import { PickerRepairParts, PickerRepairPartsExcavator } from '../repair/PickerRepairParts'
import { PickerRepairPartsCost } from '../repair/PickerRepairPartsCost'
import { CascadingPicker } from './CascadingPicker'
import { PickerAuthorizer } from './PickerAuthorizer'
import { PickerCustomer } from './PickerCustomer'
import { PickerDateTime } from './PickerDateTime'
import { PickerDebtProject } from './PickerDebtProject'
import { PickerDevice } from './PickerDevice'
import { PickerEnterprise } from './PickerEnterprise'
import { PickerModifyPrice } from './PickerModifyPrice'
import { PickerPurpose } from './PickerPurpose'
import { PickerAddress, PickerCity, PickerRegion } from './placePickers'
import { PickerSubject } from './PickerSubject'
import { PickerBusinessDeveloper, PickerDebtor, PickerProject, PickerRelateContact } from './recordPickers'

export { PickerModifyPrice }

/** The picker field and its kinds. */
export const Picker = Object.assign(CascadingPicker, {
  Address: PickerAddress,
  Authorizer: PickerAuthorizer,
  BusinessDeveloper: PickerBusinessDeveloper,
  City: PickerCity,
  Customer: PickerCustomer,
  DateTime: PickerDateTime,
  Debtor: PickerDebtor,
  DebtProject: PickerDebtProject,
  Device: PickerDevice,
  Enterprise: PickerEnterprise,
  ModifyPrice: PickerModifyPrice,
  PickerRelateContact,
  Project: PickerProject,
  Purpose: PickerPurpose,
  Region: PickerRegion,
  RepairExtraCost: PickerRepairExtraCost,
  RepairParts: PickerRepairParts,
  RepairPartsCost: PickerRepairPartsCost,
  RepairPartsExcavator: PickerRepairPartsExcavator,
  Subject: PickerSubject,
})
