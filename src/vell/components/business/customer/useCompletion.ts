import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { Modal } from '@/kit/overlays/Modal'
import { push } from '@/services/context'
import { Toast } from '@/services/overlays'
import { useAuth } from '../session/useAuth'

const forms = {
  customer: { authority: 'CUSTOMER_EDIT', route: '/customer/form', refusal: '无编辑客户权限，请先维护权限' },
  project: { authority: 'PROJECT_EDIT', route: '/project/form', refusal: '无编辑工程权限，请先维护权限' },
} as const

type Gap = { form: keyof typeof forms; record: object | null | undefined; title: string; text?: string }

/** Says what a record lacks for the next step, and leads to its form. Who has gone on elsewhere is not asked. */
export function useCompletion() {
  const { checkAuthority } = useAuth()
  const isStillFocused = useIsStillFocused()

  return ({ form, record, title, text }: Gap) => {
    if (!isStillFocused()) return
    const { authority, route, refusal } = forms[form]
    const openForm = () => (checkAuthority(authority) ? push(route, { ...record }) : Toast.show(refusal))
    void Modal.confirm({ title, text, cancelText: '暂不补充', confirmText: '去补充', onConfirm: openForm })
  }
}
