import { PickerRepairExtraCost } from '../repair/PickerRepairExtraCost'
import { PickerRepairParts, PickerRepairPartsExcavator } from '../repair/PickerRepairParts'
import { PickerRepairPartsCost } from '../repair/PickerRepairPartsCost'
import { CascadingPicker } from '../fields/CascadingPicker'
import { PickerAuthorizer } from '../customer/PickerAuthorizer'
import { PickerCustomer } from '../customer/PickerCustomer'
import { PickerDateTime } from '../fields/PickerDateTime'
import { PickerDebtProject } from '../project/PickerDebtProject'
import { PickerDevice } from '../machine/PickerDevice'
import { PickerEnterprise } from '../customer/PickerEnterprise'
import { PickerModifyPrice } from '../costs/PickerModifyPrice'
import { PickerPurpose } from '../customer/PickerPurpose'
import { PickerAddress, PickerCity, PickerRegion } from '../map/placePickers'
import { PickerSubject } from '../customer/PickerSubject'
import {
  PickerBusinessDeveloper,
  PickerDebtor,
  PickerProject,
  PickerRelateContact,
} from '../customer/recordPickers'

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
