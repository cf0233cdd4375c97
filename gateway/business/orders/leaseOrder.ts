import type { LeaseOrder, OrderDevice, OrderFile } from '@/services/apis/types'
import {
  constants,
  labelOf,
  LOGISTICS_METHODS,
  LOGISTICS_METHODS_EXCAVATOR,
  ORDER_STATUS,
} from '@/services/constants'
import type { Caller } from '../../caller'
import { paperFile } from '../../platform/papers'
import { shownPhotos } from '../../platform/photos'
import { picture } from '../../platform/pictures'
import { dishonesty } from '../people/dishonest'
import { defeatReason } from '../../records/defeatReasons'
import { EXCAVATOR_MERCHANT } from '../../records/merchants'
import { models } from '../../records/models'
import type { Order } from '../../records/orders'
import { projects } from '../../records/projects'
import { linesOf, overtimeOf, specialsOf, termsOf, type AgreedLine } from './agreement'
import { agreedRecord } from '../sales/businessRecord'
import { demandLine } from '../sales/demandLine'
import { comingTo, halfDay, isOver, leasesOf } from '../notices/leases'
import { isInspected } from '../notices/noticeRecord'
import { authorizersOf, frameworkOf, lesseeOf, lessorOf } from './orderParties'
import { contactOf } from './orderPeople'
import { contractPaper, listPaper } from './orderPapers'
import { orderButtons } from './orderSteps'
import { owedFor } from '../money/reckoning'
import { shownPrices, yuan } from '../money/rent'
import { stageOf } from './signingProgress'
import { exemptionOf, freightPart, freightPlanned, prepaymentOf } from './terms'

function deviceLine(line: AgreedLine, order: Order, call: Caller): OrderDevice {
  const { leasingModel = 'DRY_LEASE', settlementTerm } = termsOf(order)
  const { spuName, spuMapping } = demandLine(line)
  const { hours, fee } = overtimeOf(line)
  const model = models.all().find(({ spuId }) => spuId === line.spuId)
  const exemption = labelOf(
    constants.business.logisticsExemptionRuleDesc,
    settlementTerm?.logisticsExemptionRule,
  )
  return {
    id: line.id,
    deviceName: spuName,
    spuName,
    coverImageUrl: model && call.address(picture.machine(model.shape)),
    num: line.num,
    entryDate: order.entryDate.slice(0, 10),
    leasingDays: line.leasingDays,
    leasingModel,
    spuMapping,
    ...shownPrices(line),
    taxRate: settlementTerm?.taxRate,
    hitLogisticsExemption: freightPart(order, line.leasingDays) < 1,
    tags: exemption ? [exemption] : [],
    dryLeaseMonthWorkTime: hours,
    dryLeaseOvertimeFee: fee,
  }
}

const costs = [
  ['进退场运费', 'PARTY_B', '客户承担', freightPlanned],
  ['设备维修保养', 'PARTY_A', '我方承担', () => 0],
  ['设备保险', 'PARTY_A', '我方承担', () => 0],
] as const

/** Signed papers: those that were uploaded, else the one that both have signed online. */
function filesOf(order: Order, kind: keyof Order['signed'], caller: Caller): OrderFile[] {
  const paper = kind === 'contract' ? frameworkOf(order) : order.signed.order
  if (!paper) return []
  if (paper.files) return shownPhotos(caller, paper.files)
  const [title, writeLines] = kind === 'order' ? ['租赁清单', listPaper] : ['租赁合同', contractPaper]
  return [paperFile(caller, title, { lines: writeLines(order), seal: lessorOf(order).name })]
}

/** When the last machine's lease has ended, which may have been long before the order ran out. */
const lastDayOf = (order: Order) =>
  (
    leasesOf(order)
      .flatMap(({ end }) => end ?? [])
      .sort()
      .at(-1) ?? order.endDate
  ).slice(0, 10)

/** An order as the app gets it. */
export function leaseOrder(order: Order, call: Caller): LeaseOrder {
  const { id, contractId, status, signed, opportunityId, projectId, customerId } = order
  const business = agreedRecord(order)
  const { sign, settlementTerm, specialReplenish, logisticsMethods, logisticFee } = business
  const lessee = lesseeOf(order)
  const lessor = lessorOf(order)
  const framework = frameworkOf(order)
  const contact = contactOf(order)
  const { name: projectName, place } = projects.get(projectId)
  const leases = leasesOf(order)
  const left = leases.filter(isOver).length
  // Inspected machines are on the site already, though the customer has yet to sign for them.
  const arrived = comingTo(order).flatMap((entry) =>
    entry.machineIds.filter((machineId) => isInspected(entry, machineId)),
  )
  const [prepayment, owed] = [prepaymentOf(order), owedFor(order)]
  const ways = order.merchantId === EXCAVATOR_MERCHANT ? LOGISTICS_METHODS_EXCAVATOR : LOGISTICS_METHODS
  const carriage = labelOf(ways, logisticsMethods ?? ways.PLATFORM.value)
  const reason = order.cancelled && defeatReason(order.cancelled.reasonId)?.name
  return {
    id,
    code: `DD${id}`,
    contractId,
    contractCode: `HT${contractId}`,
    status,
    statusDesc: labelOf(ORDER_STATUS, status),
    contractStatus: framework ? 'HAVE_SIGN' : 'WAIT_SIGN',
    cancelReason: [reason, order.cancelled?.remark].filter(Boolean).join('，'),
    sourceType: order.sourceType,
    orderTagDescList: tagsOf(order),
    createTime: order.createTime,
    signDate: signed.order?.date,
    contractSignDate: framework?.date,
    signMethodDesc: signed.order && (signed.order.files ? '线下签约' : '线上签约'),
    expDate: order.endDate.slice(0, 10),
    expectEndDate: status === 'END' ? lastDayOf(order) : undefined,
    note: business.note,
    businessId: opportunityId,
    customerId,
    lesseeId: customerId,
    merchantCustomerId: customerId,
    projectId,
    merchantSignSubjectId: sign?.storeSignSubjectId,
    merchantOperationType: 0,
    buttons: orderButtons(order),
    releaseAmountFlag: order.isReleased ?? false,
    payInfoVo: prepayment ? { prePayVo: { prePayTotalAmount: owed ? yuan(owed) : null } } : null,
    orderCustomerInfoVo: { nature: lessee.nature, ...dishonesty(lessee.customer.idCardNo) },
    orderAttachmentList: filesOf(order, 'order', call),
    contractAttachmentList: filesOf(order, 'contract', call),
    orderDeviceStatistics: {
      rentingDeviceNum: leases.length - left,
      enterDeviceNum: leases.length + arrived.length,
      exitDeviceNum: left,
    },
    basic: {
      partyAId: sign?.storeSignSubjectId,
      partyAName: lessor.name,
      partyANature: 'ENTERPRISE',
      partyAUnifiedSocialCreditCode: lessor.creditCode,
      partyALegalPerson: lessor.legalPerson,
      partyAAddress: lessor.address,
      partyAContacts: contact.name,
      partyAPhone: contact.phone,
      partyBId: customerId,
      partyBName: lessee.name,
      partyBNature: lessee.nature,
      partyBUnifiedSocialCreditCode: lessee.creditCode ?? lessee.customer.idCardNo,
      partyBLegalPerson: lessee.legalPerson,
      partyBAddress: lessee.address,
      partyBSignerName: lessee.customer.name,
      partyBSignerPhone: lessee.customer.phone,
      partyBSignerIdNumber: lessee.customer.idCardNo,
      authorizers: authorizersOf(order),
    },
    subject: {
      lessor: {
        name: lessor.name,
        unifiedSocialCreditCode: lessor.creditCode,
        contactPersonName: contact.name,
        contactPersonPhone: contact.phone,
      },
      lessee: {
        name: lessee.name,
        unifiedSocialCreditCode: lessee.creditCode,
        ...dishonesty(lessee.customer.idCardNo),
      },
      contract: { code: `HT${contractId}` },
    },
    construction: {
      projectName,
      projectAddress: place.fullAddress,
      projectAddr: place,
      provinceName: place.provinceName,
      cityName: place.cityName,
      districtName: place.districtName,
      projectLocation: `${place.provinceName}${place.cityName}${place.districtName}`,
      entryDate: order.entryDate.slice(0, 10),
      deliveryMethodDesc: carriage,
      logisticsMethodsDesc: carriage,
      constructionContentTypeDescList: specialReplenish?.constructionContentTypeDesc?.split('、'),
      projectContent: specialReplenish?.constructionContentOther,
    },
    ...stageOf(order),
    devices: linesOf(order).map((line) => deviceLine(line, order, call)),
    settlementInvoiceTerms: {
      ...settlementTerm,
      specialAgreementContent: specialsOf(order),
      logisticsExemptionClause: exemptionOf(order)?.clause,
      settlementTermsVersion: 'V2',
      logisticFee,
      totalPrepayRent: prepayment / 100,
    },
    valuation: {
      dryEntryRuleTimeBefore: halfDay.from,
      dryEntryRuleTimeAfter: halfDay.until,
      dryExitRuleTimeBefore: halfDay.from,
      dryExitRuleTimeAfter: halfDay.until,
    },
    costs: costs.map(([costName, undertakeObjectCode, undertakeObjectDesc, costOf]) => {
      const cost = costOf(order)
      return {
        costName,
        undertakeObjectCode,
        undertakeObjectDesc,
        money: yuan(cost),
        moneyDisplay: cost ? `${yuan(cost)}元` : '免费',
      }
    }),
  }
}

export const tagsOf = ({ staged }: Order) => (staged ? ['分段签约'] : [])
