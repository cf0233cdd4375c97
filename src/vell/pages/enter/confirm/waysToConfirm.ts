import type { SigningParties, WayToSign } from '@/components/business/order/SignChoice'
import type { NoticeKind } from '@/components/business/notice/noticeKinds'
import type { ExcavatorParties } from '@/services/apis/types'

export type ConfirmAction = 'share' | 'editCustomer' | 'upload'

const PERSON = 2

/** How the customer can confirm an entry or exit: companies on paper only. */
export function waysToConfirm({ partyBSignatory }: ExcavatorParties): WayToSign<ConfirmAction>[] {
  const isPerson = Number(partyBSignatory?.identityType) === PERSON
  const who = isPerson ? '个人' : '企业'
  const online = { kind: 'online', title: `${who}线上确认` } as const
  const offline: WayToSign<ConfirmAction> = {
    kind: 'standard',
    title: `${who}线下确认`,
    tip: '下载单据附件，双方盖章后再点击上传',
    action: 'upload',
  }
  if (!isPerson) {
    const tip = '企业未对客户自然人授权，无法进行线上确认'
    return [{ ...online, tip, disabled: true, action: 'share' }, offline]
  }
  if (partyBSignatory?.hasIdentity) {
    const tip = '点击分享确认链接给客户，客户通过小程序完成单据确认'
    return [{ ...online, tip, action: 'share' }, offline]
  }
  const tip = '需提供客户身份证，才可进行线上确认，点击可编辑客户信息，填写身份证'
  return [{ ...online, tip, tone: 'warning', action: 'editCustomer' }, offline]
}

/** Who leases from whom: entries and exits name the two parties by different members. */
export const sidesOf = (kind: NoticeKind, notice: ExcavatorParties): SigningParties =>
  kind === 'EXIT_NOTICE'
    ? { lessee: notice.lesseeSignSubjectName, lessor: notice.lessorSignSubjectName }
    : { lessee: notice.partyBName, lessor: notice.partyAName }
