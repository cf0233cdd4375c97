import { AdditionFees } from './AdditionFees'
import { framed } from '../fields/FormItem'

export const FormAdditionFee = framed(AdditionFees)
