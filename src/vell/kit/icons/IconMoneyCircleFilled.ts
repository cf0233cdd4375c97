export { IconRmbFilled as IconMoneyCircleFilled } from './IconRmbFilled'
