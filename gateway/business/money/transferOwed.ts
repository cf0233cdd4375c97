import { EXCAVATOR_MERCHANT } from '../../records/merchants'
import { merchantSubjects } from '../../records/merchantSubjects'
import type { Order } from '../../records/orders'
import { transfers } from '../../records/transfers'
import { partOf } from '../../store'
import { now } from '../../time'
import { lesseeOf } from '../orders/orderParties'
import { freeMoney } from './freeMoney'
import { owedFor, sumOf } from './reckoning'
import { cents } from './rent'

/**
 * Nobody collects from who rents excavators: he transfers what he owes by himself, as soon as a signature makes it due,
 * unless the merchant still holds as much of his money.
 */
export function transferOwed(order: Order) {
  const { id, merchantId, customerId } = order
  const [subject] = partOf(merchantSubjects, merchantId)
  if (merchantId !== EXCAVATOR_MERCHANT || !subject) return
  const postscript = `DD${id}设备租金`
  const onItsWay = partOf(transfers, merchantId)
    .filter((transfer) => transfer.postscript === postscript && !transfer.isLinked)
    .reduce((sum, { amount }) => sum + cents(amount), 0)
  const missing = owedFor(order) - sumOf(freeMoney(merchantId, customerId)) - onItsWay
  if (missing <= 0) return
  const { name } = lesseeOf(order)
  transfers.add({
    merchantId,
    subjectId: subject.id,
    amount: missing / 100,
    payer: name,
    accountNo: '6217002870001234567',
    postscript,
    time: now(),
    lessees: [name],
  })
}
