export { IconAddressFilled as IconLocationFilled } from './IconAddressFilled'
