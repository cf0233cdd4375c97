import { InputAutocomplete } from './InputAutocomplete'
import { InputGroup } from './InputGroup'
import { InputNumber } from './InputNumber'
import { InputSearch } from './InputSearch'
import { InputStickTags } from './InputStickTags'
import { InputText } from './InputText'

export type { InputChange, InputProps } from './InputText'

/** The text input and its kinds. */
export const Input = Object.assign(InputText, {
  Autocomplete: InputAutocomplete,
  Group: InputGroup,
  Number: InputNumber,
  Search: InputSearch,
  StickTags: InputStickTags,
})
