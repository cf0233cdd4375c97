import { foundMerchant } from '../../business/shop/foundMerchant'
import { rechargeByWechat } from '../../business/money/payments'
import { merchants, SETTLED_IN, storeIdOf } from '../../records/merchants'
import { projects } from '../../records/projects'
import { startProfile } from '../../records/shopProfile'
import { newShop, storefronts } from '../../records/storefronts'
import { warehouses } from '../../records/warehouses'
import { back, tell, type PageForm, type Visit } from '../pageForm'

const merchantOf = (visit: Visit) => merchants.find(visit.account.merchantId)

function apply(visit: Visit) {
  const name = visit.value('name')
  const merchant = foundMerchant(visit.account, name)
  merchants.update(merchant, { name, storeName: name, settleInAuditId: `A${merchant.id}` })
}

export const merchantForms: PageForm[] = [
  {
    title: '商户入驻',
    paths: ['/v2/pages/merchant/apply'],
    fields: (visit) => [
      { name: 'name', label: '商户名称', value: merchantOf(visit)?.name },
      { name: 'contact', label: '联系人', value: visit.account.name },
      { name: 'phone', label: '联系电话', type: 'tel', value: visit.account.phone },
      { name: 'photos', label: '营业执照', type: 'photos', isOptional: true },
    ],
    actions: () => ({
      提交申请(visit) {
        apply(visit)
        return [tell('SETTLE_IN', { submit: true }), back]
      },
    }),
  },
  {
    title: '入驻申请',
    paths: ['/v2/pages/merchant/apply-record'],
    isFirst: true,
    about: (visit) => [
      ['商户名称', merchantOf(visit)?.name],
      ['申请编号', merchantOf(visit)?.settleInAuditId],
      ['审核状态', '审核中'],
    ],
    actions: () => ({
      模拟审核通过(visit) {
        const { merchant } = visit
        const storeId = storeIdOf(merchant.id)
        merchants.update(merchant, { storeId, settleInStatus: SETTLED_IN, settleInAuditId: undefined })
        if (!storefronts.find(merchant.id))
          storefronts.add(newShop(merchant.id, startProfile(visit.account.phone, false)))
        return [tell('SETTLE_IN', { submit: true })]
      },
      退出登录: () => [tell('LOGOUT')],
    }),
  },
  {
    title: '账户充值',
    paths: ['/v2/pages/merchant/recharge'],
    about: (visit) => [['账户余额', `${storefronts.find(visit.account.merchantId)?.balance ?? 0} 元`]],
    fields: () => [
      {
        name: 'amount',
        label: '充值金额',
        options: [
          ['100', '100 元'],
          ['500', '500 元'],
          ['1000', '1000 元'],
        ],
      },
    ],
    actions: () => ({
      微信支付: (visit) => [
        {
          type: 'requestPayment',
          data: {
            paymentType: 'wechatpay',
            payload: rechargeByWechat(visit.account, Number(visit.value('amount'))),
          },
          then: [tell('ACCOUNT_CHANGE'), back],
        },
      ],
    }),
  },
  {
    title: '支付结果',
    paths: ['/v2/pages/merchant/pay-doned'],
    about: (visit) => [
      ['订单编号', visit.param('orderNo')],
      ['支付状态', visit.param('status') === 'ok' ? '支付成功' : visit.param('status')],
    ],
    actions: () => ({ 完成: () => [tell('ACCOUNT_CHANGE'), back] }),
  },
  {
    title: '选择发货地址',
    paths: ['/league/query-tool/price-multi'],
    about: (visit) => [
      ['预计进场', visit.param('approachTime')],
      ['工程', visit.find(projects, visit.param('projectId'))?.name],
    ],
    fields: (visit) => [
      {
        name: 'warehouseId',
        label: '发货仓库',
        options: visit.list(warehouses).map(({ id, name }) => [id, name]),
      },
    ],
    actions: () => ({
      计算运费(visit) {
        const warehouse = visit.find(warehouses, visit.value('warehouseId'))
        const { place, id, name } = warehouse ?? {}
        const address = { warehouseId: id, warehouseName: name, ...place }
        return [tell('QUERY_MUITI_ADDRESS_TO_INPUTLOGISTICSFEE', { outboundAddress: [address] }), back]
      },
    }),
  },
]
