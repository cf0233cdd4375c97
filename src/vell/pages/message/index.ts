/** Messages stand in the home feed too. */
export { MessageItem } from './MessageItem'
export { buttonText, isPrimary, pressButton } from './messageButtons'
export { messageKey } from './messageKey'
