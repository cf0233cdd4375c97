import { lazy } from 'react'
import { CheckBox } from '../CheckBox'
import { Input } from '../Input'
import { Node } from '../Node'
import { Radio } from '../Radio'
import { Selector } from '../Selector'
import { Toggle } from '../Toggle'
import { FormTitle } from './FormTitle'
import { registerFieldTypes, registerFormItems } from './registry'

// Uploading brings positions, stamps and the storage along: only forms with photos or files load it.
const uploader = lazy(async () => ({ default: (await import('../UploaderFiles')).UploaderFiles }))
const uploaderFormImage = lazy(async () => ({
  default: (await import('../UploaderFormImage')).UploaderFormImage,
}))
const uploaderID = lazy(async () => ({ default: (await import('../UploaderID')).UploaderID }))
const uploaderImage = lazy(async () => ({ default: (await import('../UploaderImage')).UploaderImage }))

registerFieldTypes({
  checkBox: CheckBox,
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
  uploader,
  uploaderFormImage,
  uploaderID,
  uploaderImage,
})
registerFormItems({ title: FormTitle })
