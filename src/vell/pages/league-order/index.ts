/** For the order tab, which shows all orders of the store. */
export { SignOrderList } from './list/SignOrderList'
