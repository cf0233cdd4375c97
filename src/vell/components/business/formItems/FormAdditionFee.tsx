import { AdditionFees } from './AdditionFees'
import { framed } from './FormItem'

export const FormAdditionFee = framed(AdditionFees)
