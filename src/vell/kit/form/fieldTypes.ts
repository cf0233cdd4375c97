import { Input } from '../Input'
import { Node } from '../Node'
import { Radio } from '../Radio'
import { Selector } from '../Selector'
import { Toggle } from '../Toggle'
import { FormTitle } from './FormTitle'
import { registerFieldTypes, registerFormItems } from './registry'

registerFieldTypes({
  custom: Node,
  input: Input,
  inputAutocomplete: Input.Autocomplete,
  inputGroup: Input.Group,
  inputNumber: Input.Number,
  inputSearch: Input.Search,
  inputStickTags: Input.StickTags,
  radio: Radio.Group,
  selector: Selector,
  toggle: Toggle,
})
registerFormItems({ title: FormTitle })
