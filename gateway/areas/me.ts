import { Apis } from '@/services/apis'
import { handOnCustomer } from '../business/people/handOnCustomer'
import { on, type Call } from '../endpoints'
import { Refusal } from '../refusal'
import { accounts, isSeller, type Account } from '../records/accounts'
import { approvals, waitsFor } from '../records/approvals'
import type { Role } from '../records/authorities'
import { customers } from '../records/customers'
import { merchants } from '../records/merchants'
import { serviceCharges } from '../records/serviceCharges'

/** The platform's numbers for what a member of a team does; customers can be handed on from the first two. */
const roleIds: Partial<Record<Role, string>> = {
  sales: '700000000',
  manager: '100000000',
  warehouse: '500000000',
  repairer: '600000000',
}

const member = ({ id, name, role }: Account) => ({
  userId: id,
  name,
  avatar: {},
  roleIds: [roleIds[role] ?? '0'],
})

on(Apis.me.center, (call) => {
  const { account } = call
  const merchant = merchants.find(account.merchantId)
  const team = call.list(accounts).map(member)
  return {
    accountInfo: {
      realName: account.name,
      idCardNo: account.idCardNo,
      enterpriseName: merchant?.name,
      mobile: account.phone,
      avatar: {},
    },
    teamInfos: merchant?.storeId
      ? [
          {
            teamId: merchant.storeId,
            teamName: merchant.storeName,
            memberList: team.slice(0, 5),
            teamMemberCount: team.length,
          },
        ]
      : [],
    billInfos: [],
  }
})

/** The newest approval first, since the home's card shows only one. */
on(Apis.me.approval.list, (call) =>
  call.page(
    call
      .list(approvals)
      .filter(waitsFor(call.account))
      .toReversed()
      .map(({ id, processName, completeTime }) => ({ processInstanceId: id, processName, completeTime })),
  ),
)

on(Apis.me.approval.waitingCount, (call) => ({
  count: call.list(approvals).filter(waitsFor(call.account)).length,
}))

on(Apis.me.team.list, (call) => {
  const storeId = call.text('storeId')
  const isOwn = !storeId || storeId === call.merchant.storeId
  return call.page(isOwn ? call.list(accounts).map(member) : [])
})

on(Apis.me.team.stat, (call) => {
  const merchant = merchants.find(call.account.merchantId)
  return merchant ? [{ id: merchant.storeId, count: call.list(accounts).length }] : []
})

on(Apis.me.team.saleBdList, (call) =>
  call
    .list(accounts)
    .filter(isSeller)
    .map(({ id, name, phone }) => ({ id, name, phone, currentUser: id === call.account.id })),
)

const customersOf = (call: Call, { id }: Account) =>
  call.list(customers).filter(({ salesId }) => salesId === id)

/** Hands on one customer, or all of a salesperson. */
on(Apis.me.team.handover, (call) => {
  const to = call.record(accounts, 'toBdId', '接收人不存在')
  if (!isSeller(to)) throw new Refusal(400, '只能转交给销售人员')
  const moved = call.text('fromCustomerId')
    ? [call.record(customers, 'fromCustomerId', '客户不存在')]
    : customersOf(call, call.record(accounts, 'fromBdId', '转交人不存在'))
  for (const customer of moved) handOnCustomer(customer, to.id)
  return true
})

/** The oldest bill that waits for the merchant's word. */
on(
  Apis.me.getNearServiceCharge,
  (call) => call.list(serviceCharges).find(({ isConfirmed }) => !isConfirmed) ?? null,
)
