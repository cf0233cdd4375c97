import type { FooterButton } from '@/components/business/screen/FooterButtonBar'
import { useAuth } from '@/components/business/session/useAuth'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { openConfirm } from '@/kit/overlays/dialogs'
import { Apis } from '@/services/apis'
import type { ProjectBillHeader, ReceivableIds } from '@/services/apis/types'
import { objectToQuery } from '@/services/objectToQuery'
import type { ScreenNavigation } from '@/services/routes'
import { invoicePage } from '../parts/addresses'

type Action = FooterButton & { authority?: string }

/** What can be done about a project's bills; most of it happens on the platform's pages. */
export function useProjectActions(
  navigation: ScreenNavigation,
  ids: ReceivableIds,
  header?: ProjectBillHeader,
) {
  const { checkAuthority } = useAuth()
  const { projectId, customerId, merchantSignSubjectId, bizCode } = ids
  const open = (path: string, query: object, title?: string) =>
    navigation.push('/single-webview', {
      uri: `/v2/pages/${path}?${objectToQuery(query)}`,
      ...(title && { title }),
    })
  const all = { projectId, customerId, merchantSignSubjectId, bizCode }

  /** Opens a page that needs the header's ids. The header is loaded first where it has not come yet. */
  const { submit: openWith } = useSubmit(
    async (show: (header: ProjectBillHeader) => void) => ({
      show,
      header: header ?? (await Apis.projectBilling.detail(all)) ?? {},
    }),
    { onDone: ({ show, header }) => navigation.isFocused() && show(header) },
  )

  const openReduction = () => open('bill/fee', { ...all, type: 'reduce' }, '应收减免')

  const { submit: createBill } = useSubmit(
    () => Apis.projectBilling.checkCustomBill({ customerId, projectId, merchantSignSubjectId }),
    {
      async onDone(config) {
        if (!navigation.isFocused()) return
        const id = config?.countingFeeId
        if (!id) {
          const query = objectToQuery({ ...all, businessLineType: 'hight' })
          return navigation.navigate('/single-webview', {
            uri: `/v2/pages/bill/add?${query}`,
            title: '创建自定义账单',
          })
        }
        const isWanted = await openConfirm({
          title: '无法创建自定义账单',
          text: '该工程还有定损费用在审核中，为避免遗漏费用，待审核通过后再创建自定义账单。',
          confirmText: '查看定损单',
          cancelText: '我知道了',
        })
        if (isWanted) open('repair/identify-damage-detail-lift', { id })
      },
    },
  )

  const actions: Action[] = [
    {
      title: '收款录入',
      authority: 'PRIVATE_ACCOUNT_PAY',
      onPress: () =>
        openWith(({ customerNature, customerName }) =>
          open('bill/private-account-pay', {
            payAccountType: customerNature === 'PERSONAL' ? 1 : 2,
            payAccountName: customerName,
            associatedType: 3,
            associatedObjectId: projectId,
            associatedCustomerId: customerId,
            receiptSubjectId: merchantSignSubjectId,
          }),
        ),
    },
    { title: '应收减免', authority: 'RECEIVABLE_REDUCTION', onPress: openReduction },
    {
      title: '费用补录',
      authority: 'BILLING_SUPPLEMENT',
      onPress: () => open('bill/fee', { ...all, type: 'add' }, '费用补录'),
    },
    {
      title: '查看账单',
      onPress: () =>
        openWith(({ projectName }) =>
          open(
            'bill/list',
            { defaultActiveKey: 'month', defaultKeyword: projectName, businessLineType: 'hight' },
            '查看账单',
          ),
        ),
    },
    { title: '创建自定义账单', onPress: () => createBill() },
    {
      title: '申请发票',
      authority: 'INVOICE_APPLY',
      onPress: () => navigation.push('/single-webview', invoicePage(ids)),
    },
    {
      title: '去收款',
      type: 'secondary',
      onPress: () => navigation.navigate('/project-billing/payment', all),
    },
  ]

  return {
    buttons: actions
      .filter(({ authority }) => !authority || checkAuthority(authority))
      .map(({ title, type = 'tertiary', onPress }) => ({ title, type, onPress })),
    openFunds: () => open('bill/finance-flow', { sourceId: customerId }, '资金明细'),
    openReduction,
  }
}
