export { BaseStep } from './BaseStep'
export { OnItemForm } from './OnItemForm'
export { StepInfo } from './StepInfo'
