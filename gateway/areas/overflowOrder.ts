import { Apis } from '@/services/apis'
import type { LeaseOrder, OrderDevice, OverflowOrderRow } from '@/services/apis/types'
import { labelOf, LOGISTICS_METHODS, ORDER_STATUS } from '@/services/constants'
import { overflowPaper } from '../business/orders/orderExports'
import { cents, firstRent, rateOf, shownPrices, yuan } from '../business/money/rent'
import { on, type Call } from '../endpoints'
import { paperFile } from '../platform/papers'
import { picture } from '../platform/pictures'
import { Refusal } from '../refusal'
import { merchants } from '../records/merchants'
import { models } from '../records/models'
import { overflowOrders, type OverflowOrder, type OverflowStatus } from '../records/overflowOrders'

const OVERFLOW = 2

const unsigned: OverflowStatus[] = ['WAIT_MERCHANT_SIGN', 'WAIT_SIGN']

const awaitsCustomer = '商户已签，待客户签约'

/** For the merchant an order is signed once he has done so; his customer may still have to. */
const statusText = ({ status, signTime }: OverflowOrder) =>
  status === 'COMPLETED_SIGN' && !signTime ? awaitsCustomer : labelOf(ORDER_STATUS, status)

const devicesOf = ({ id: orderId, lines, entryDate }: OverflowOrder, call: Call): OrderDevice[] =>
  lines.map((line, index) => {
    const { num, leasingDays } = line
    const { name, spuName, shape } = models.get(line.modelId)
    return {
      id: `${orderId}${index}`,
      deviceName: name,
      spuName,
      coverImageUrl: call.address(picture.machine(shape)),
      num,
      entryDate,
      leasingDays,
      leasingModel: 'DRY_LEASE',
      ...shownPrices(line),
      taxRate: 13,
    }
  })

function rowOf(order: OverflowOrder, call: Call): OverflowOrderRow {
  const { id, status, projectName, entryDate, lessee } = order
  return {
    id,
    projectName,
    status,
    statusDesc: statusText(order),
    entryDate,
    tenantry: lessee.name,
    orderTagDescList: ['平台派单'],
    sourceType: OVERFLOW,
    devicesRequirements: devicesOf(order, call).map(({ coverImageUrl, deviceName }, index) => {
      const line = order.lines[index]!
      const rentalEquipmentDisplayInfo = `${line.num}台 · ${line.leasingDays}天 · ${rateOf(line).text}`
      return { coverImageUrl, deviceName, rentalEquipmentDisplayInfo }
    }),
  }
}

on(Apis.merchant.order.tab, (call) => {
  const count = (...statuses: OverflowStatus[]) =>
    call.list(overflowOrders).filter(({ status }) => statuses.includes(status)).length
  return {
    orderCount: count(...unsigned, 'COMPLETED_SIGN', 'END'),
    waitSignOrderCount: count(...unsigned),
    signOrderCount: count('COMPLETED_SIGN'),
    endOrderCount: count('END'),
  }
})

on(Apis.merchant.order.list, (call) => {
  const statuses = call.texts('statusList')
  return call.page(
    call
      .list(overflowOrders)
      .filter(({ status }) => statuses.includes(status))
      .sort((one, other) => other.createTime.localeCompare(one.createTime))
      .map((order) => rowOf(order, call)),
  )
})

on(Apis.merchant.order.detail, (call): LeaseOrder => {
  const order = call.record(overflowOrders, 'orderId', '订单不存在')
  const { id, status, lessee, projectName, place, createTime, signTime, entryDate } = order
  const { signer } = lessee
  const devices = devicesOf(order, call)
  const freight = 300 * devices.length
  const { lessor, lines } = overflowPaper(order)
  return {
    id,
    contractId: id,
    code: `WY${id}`,
    status,
    statusDesc: statusText(order),
    overFlowOrderStatusDesc: status === 'WAIT_SIGN' ? awaitsCustomer : '待商户签约',
    overFlowOrderSignFileDesc: '租赁清单.pdf',
    sourceType: OVERFLOW,
    orderTagDescList: ['平台派单'],
    createTime,
    signDate: signTime,
    basic: {
      partyAName: merchants.get(order.merchantId).name,
      partyBName: lessee.name,
      partyBNature: 'ENTERPRISE',
      partyBUnifiedSocialCreditCode: lessee.creditCode,
      partyBSignerName: signer.name,
      partyBSignerPhone: signer.phone,
      authorizers: [
        {
          id: `${id}1`,
          authorizerName: signer.name,
          authorizerPhone: signer.phone,
          authorizerIdNumber: signer.idNumber,
          contractSignerFlag: true,
        },
      ],
    },
    construction: {
      projectName,
      projectAddr: place,
      entryDate,
      logisticsMethodsDesc: LOGISTICS_METHODS.PLATFORM.label,
    },
    devices,
    settlementInvoiceTerms: {
      settlementTermsVersion: 'V2',
      settlementPaymentType: 'FULL_PREPAY',
      settlementPaymentTypeDesc: '全额预付',
      totalPrepayRent: yuan(cents(freight) + firstRent(order.lines)),
      invoiceType: 'SPECIAL_INVOICE',
      invoiceTypeDesc: '增值税专票',
      invoiceNode: 'FIRST_PAY_LAST_INVOICE',
      invoiceNodeDesc: '先付款后开票',
    },
    costs: [
      {
        costName: '进退场物流费',
        undertakeObjectCode: 'PARTY_B',
        money: freight,
        moneyDisplay: String(freight),
      },
      { costName: '设备维修保养费', undertakeObjectCode: 'PARTY_A', money: 0, moneyDisplay: '0' },
    ],
    orderAttachmentList: signTime ? [paperFile(call, '租赁清单', { lines: lines(), seal: lessor })] : [],
  }
})

function toSign(call: Call<'id'>) {
  const order = call.record(overflowOrders, 'id', '订单不存在')
  if (order.status !== 'WAIT_MERCHANT_SIGN') throw new Refusal(400, '该订单当前状态不可签约')
  return order
}

on(Apis.merchant.order.startSign, (call) => Boolean(toSign(call)))

on(Apis.merchant.order.signUri, (call) => {
  const { id } = toSign(call)
  const redirectUrl = call.need('redirectUrl')
  // The signing page stands beside the one to which it leads on.
  const page = new URL('sign', redirectUrl)
  page.search = String(new URLSearchParams({ id, redirectUrl }))
  return page.href
})
