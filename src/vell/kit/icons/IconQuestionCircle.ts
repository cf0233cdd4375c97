export { IconHelpCircle as IconQuestionCircle } from './IconHelpCircle'
