/*
 * Fills both tables of the registry as soon as it is imported, and merges the types of the same
 * two records into the registry's interfaces, so that what a form draws and what its fields may be
 * told stay in step.
 */
import { CheckBox } from '../CheckBox'
import { Input } from '../Input'
import { Node } from '../Node'
import { Radio } from '../Radio'
import { Selector } from '../Selector'
import { Toggle } from '../Toggle'
import { FormTitle } from './FormTitle'
import { lazyItem } from './lazyItem'
import { registerFieldTypes, registerFormItems } from './registry'

// Uploading brings positions, stamps and the storage along: only forms with photos or files load it.
const uploaderImage = lazyItem(async () => (await import('../UploaderImage')).UploaderImage)
/**
 * Made once for both `id` and `uploaderID`: each call of `lazyItem` adds an entry to the list that
 * `fetchItems` works through.
 */
const uploaderID = lazyItem(async () => (await import('../UploaderID')).UploaderID)

const items = {
  checkBox: CheckBox,
  custom: Node,
  id: uploaderID,
  image: uploaderImage,
  input: Input,
  inputAutocomplete: Input.Autocomplete,
  inputGroup: Input.Group,
  inputNumber: Input.Number,
  inputSearch: Input.Search,
  inputStickTags: Input.StickTags,
  number: Input.Number,
  radio: Radio.Group,
  selector: Selector,
  toggle: Toggle,
  uploader: lazyItem(async () => (await import('../UploaderFiles')).UploaderFiles),
  uploaderFormImage: lazyItem(async () => (await import('../UploaderFormImage')).UploaderFormImage),
  uploaderID,
  uploaderImage,
}
const ownFraming = { title: FormTitle }

registerFieldTypes(items)
registerFormItems(ownFraming)

/**
 * An interface can extend a named type but not a `typeof` expression, hence the two aliases.
 */
type Items = typeof items
type OwnFraming = typeof ownFraming
declare module './registry' {
  interface FieldTypes extends Items {}
  interface FormItems extends OwnFraming {}
}
