import { Node } from '../Node'
import { FormTitle } from './FormTitle'
import { registerFieldTypes, registerFormItems } from './registry'

registerFieldTypes({ custom: Node })
registerFormItems({ title: FormTitle })
