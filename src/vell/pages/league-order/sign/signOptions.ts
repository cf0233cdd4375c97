import type { SigningParties, WayToSign } from '@/components/business/order/SignChoice'
import type {
  Authorizer,
  EnterpriseWarning,
  ExcavatorOrder,
  LeaseOrder,
  QuotaReminder,
  StageSigningCheck,
} from '@/services/apis/types'
import { listOf } from '@/services/listOf'

export type SignAction = 'editCustomer' | 'share' | 'applyStaged' | 'uploadStandard' | 'uploadOther'

export type SignOption = WayToSign<SignAction>

/** The parties that sign an order; undefined until the order has loaded. */
export const partiesOf = (
  order: Pick<ExcavatorOrder, 'basic' | 'construction'> | null | undefined,
): SigningParties | undefined =>
  order
    ? {
        projectName: order.construction?.projectName,
        lessee: order.basic?.partyBName,
        lessor: order.basic?.partyAName,
      }
    : undefined

type Signed = Pick<ExcavatorOrder, 'basic' | 'orderCustomerInfoVo'>

const isPersonal = ({ orderCustomerInfoVo }: Signed) => orderCustomerInfoVo?.nature === 'PERSONAL'

/** Whether the signer's name and identity number are known, without which a person cannot sign online. */
const hasSigner = ({ basic }: Signed) => {
  const signer = listOf<Authorizer>(basic?.authorizers).find(({ contractSignerFlag }) => contractSignerFlag)
  return Boolean(signer?.authorizerName && signer.authorizerIdNumber)
}

const askForCard: Pick<SignOption, 'tip' | 'tone' | 'action'> = {
  tip: '需提供客户身份证，才可进行线上确认，点击可编辑客户信息，填写身份证',
  tone: 'warning',
  action: 'editCustomer',
}

const offline = (who: string): SignOption[] => [
  {
    kind: 'standard',
    title: `${who}线下签（标准合同）`,
    tip: '下载标准合同，双方盖章后再上传',
    action: 'uploadStandard',
  },
  {
    kind: 'other',
    title: `${who}线下签（他方合同）`,
    tip: '客户要求他方合同，我方审批后，双方盖章后再上传',
    action: 'uploadOther',
  },
]

export type StandardFacts = {
  order: LeaseOrder
  /** Whether the customer's signer may act for his enterprise on the order's site; missing when the call has failed. */
  authorization?: EnterpriseWarning | null
  /** Set where a person may sign first and the enterprise takes the order over later. */
  stageSigning?: StageSigningCheck | null
  reminder?: QuotaReminder | null
  /** The user may upload what persons have signed on paper. */
  mayUploadPersonal: boolean
}

const shareTip = '点击分享链接给客户，客户通过小程序完成个人电子签约'

function onlineOption({ order, authorization, reminder }: StandardFacts): SignOption {
  const isPerson = isPersonal(order)
  const isBlocked = isPerson ? !hasSigner(order) : !authorization || Boolean(authorization.expWarn)
  const option: SignOption = {
    kind: 'online',
    title: `${isPerson ? '个人' : '企业'}线上签`,
    tip: shareTip,
    action: 'share',
    ...(isBlocked &&
      (isPerson
        ? askForCard
        : {
            tip: `${order.basic?.partyBSignerName ?? ''}未获得当前工程的企业授权，不能进行企业签约`,
            disabled: true,
          })),
  }
  return reminder?.toastFlag ? { ...option, tip: reminder.toastContent, tone: 'danger' } : option
}

/** The ways in which a customer of a store can sign his order. */
export function standardOptions(facts: StandardFacts): SignOption[] {
  const { order, stageSigning, mayUploadPersonal } = facts
  const isPerson = isPersonal(order)
  const options = [onlineOption(facts)]
  if (stageSigning) {
    const { allowed, toast } = stageSigning
    options.push({
      kind: 'staged',
      title: '个人代签',
      tip: allowed ? shareTip : toast,
      disabled: !allowed,
      action: 'applyStaged',
    })
  }
  if (!isPerson || mayUploadPersonal) options.push(...offline(isPerson ? '个人' : '企业'))
  return options
}

/** The ways in which a customer of an excavator merchant can sign: enterprises on paper only. */
export function excavatorOptions(order: ExcavatorOrder): SignOption[] {
  if (!isPersonal(order)) {
    const tip = '企业未对客户自然人授权，无法进行线上确认'
    return [{ kind: 'online', title: '企业线上签', tip, disabled: true, action: 'share' }, ...offline('企业')]
  }
  return [
    {
      kind: 'online',
      title: '个人线上签',
      tip: '分享给客户，客户通过小程序完成电子签约',
      action: 'share',
      ...(!hasSigner(order) && askForCard),
    },
    ...offline('个人'),
  ]
}
