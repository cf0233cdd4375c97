import { Apis } from '@/services/apis'
import { on } from '../endpoints'
import { Refusal } from '../refusal'
import { accounts, sellersOf, staffOf, type Account } from '../seed/accounts'
import type { Role } from '../seed/authorities'
import { approvalsOf } from '../seed/approvals'
import { customers } from '../seed/customers'
import { merchants } from '../seed/merchants'
import { projects } from '../seed/projects'
import { serviceCharges } from '../seed/serviceCharges'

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
  const team = staffOf(account.merchantId).map(member)
  return {
    accountInfo: {
      realName: account.name,
      enterpriseName: merchant?.name,
      mobile: account.phone,
      avatar: {},
    },
    teamInfos: merchant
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

on(Apis.me.approval.list, (call) =>
  call.page(
    approvalsOf(call.account.id).map(({ id, ...approval }) => ({ ...approval, processInstanceId: id })),
  ),
)

on(Apis.me.approval.waitingCount, (call) => ({ count: approvalsOf(call.account.id).length }))

const teamOf = (storeId: string) => merchants.all().find((merchant) => merchant.storeId === storeId)

on(Apis.me.team.list, (call) => {
  const { merchantId } = call.account
  const team = call.text('storeId') ? teamOf(call.text('storeId')) : merchants.find(merchantId)
  return call.page(staffOf(team?.id === merchantId ? merchantId : undefined).map(member))
})

on(Apis.me.team.stat, (call) => {
  const merchant = merchants.find(call.account.merchantId)
  return merchant ? [{ id: merchant.storeId, count: staffOf(merchant.id).length }] : []
})

on(Apis.me.team.saleBdList, (call) =>
  sellersOf(call.account.merchantId).map(({ id, name, phone }) => ({
    id,
    name,
    phone,
    currentUser: id === call.account.id,
  })),
)

/** Moves one customer, or all of a salesperson, with their sites. */
on(Apis.me.team.handover, (call) => {
  const from = call.record(accounts, 'fromBdId', '转交人不存在')
  const to = call.record(accounts, 'toBdId', '接收人不存在')
  if (from.merchantId !== call.account.merchantId || to.merchantId !== from.merchantId) {
    throw new Refusal(403, '只能在本门店内转交客户')
  }
  const one = call.text('fromCustomerId')
  const moved = customers.filter(({ id, salesId }) => (one ? id === one : salesId === from.id))
  for (const customer of moved) {
    customers.update(customer.id, { salesId: to.id })
    for (const site of projects.filter(({ customerId }) => customerId === customer.id))
      projects.update(site.id, { salesId: to.id })
  }
  return true
})

/** The oldest bill that waits for the merchant's word. */
on(
  Apis.me.getNearServiceCharge,
  (call) => serviceCharges.filter(({ merchantId }) => merchantId === call.account.merchantId)[0] ?? null,
)
