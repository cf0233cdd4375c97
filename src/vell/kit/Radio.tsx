import { RadioButton } from './RadioButton'
import { RadioGroup } from './RadioGroup'

export const Radio = Object.assign(RadioButton, { Group: RadioGroup })
