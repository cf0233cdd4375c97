import { customers } from '../../records/customers'

/** Somebody whom the store does not know yet. */
const DISHONEST_STRANGER = '420106197508152319'

/** Whether the courts list a person as one who does not pay. Customers of the lowest grade are on the list. */
export const isDishonest = (idCardNo: string) =>
  idCardNo === DISHONEST_STRANGER ||
  customers.all().some((customer) => customer.creditRating === 'R' && customer.idCardNo === idCardNo)

/** The warning that goes with it, as records carry it. */
export const dishonesty = (idCardNo: string) =>
  isDishonest(idCardNo) ? { dishonestFlag: true, dishonestToast: '该客户为失信人，请谨慎合作' } : {}
