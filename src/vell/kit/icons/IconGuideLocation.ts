export { IconAddressFilled as IconGuideLocation } from './IconAddressFilled'
