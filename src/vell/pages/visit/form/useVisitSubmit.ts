import { useRef } from 'react'
import type { RefObject } from 'react'
import type { useVisited } from '@/components/business/visit/useVisited'
import type { SchemaFormHandle } from '@/kit/form/types'
import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Modal } from '@/kit/overlays/Modal'
import { Apis } from '@/services/apis'
import type { VisitRecord } from '@/services/apis/types'
import { omega } from '@/services/omega'
import { showFailure } from '@/services/overlays'
import { RequestFailure } from '@/services/request/failure'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { isClueMining, isCustomer } from '../purposes'
import type { Answers } from './answers'
import { dropDraft } from './draft'
import { visitOf } from './visitOf'

/** The server's code for found customers who are no new ones. */
const OUTDATED = 4301
const CONFIRMED = 'CUSTOMER_OUTDATE'

/** The names of the found customers who are no new ones, if the visit has failed for that. */
function outdatedIn(error: unknown) {
  if (!(error instanceof RequestFailure) || Number(error.code) !== OUTDATED) return []
  return Array.isArray(error.data) ? error.data.map(String) : []
}

type Options = ScreenProps<'/visit/form'> & {
  form: RefObject<SchemaFormHandle<Answers> | null>
  checkIn: ReturnType<typeof useVisited>['checkIn']
}

/** Sends the visit, if the visitor is where he says, and leaves the form. */
export function useVisitSubmit({ navigation, route, form, checkIn }: Options) {
  const { role = 'bd', experimental } = route.params ?? {}
  const isExperimental = experimental === true
  const { userInfo, userExtra } = useStore().state
  const checked = useRef<{ visit: VisitRecord; answers: Answers }>(undefined)
  const hasSent = useRef(false)
  const isStillFocused = useIsStillFocused()

  async function check() {
    omega.onEvent('rizad_crm_lead_form_submit_ck', { role })
    const [answers] = (await form.current?.validateFields()) ?? []
    if (!answers) throw new Error()
    const { visited, place } = await checkIn()
    const visit = {
      ...visitOf(answers, visited, isExperimental),
      ...place,
      storeId: userExtra?.storeId,
      merchantId: userExtra?.merchantId,
      salesBdId: userInfo.id,
      salesBdName: userInfo.name,
    }
    checked.current = { visit, answers }
  }

  async function sendChecked(confirm?: string) {
    if (!checked.current) throw new Error()
    const { visit, answers } = checked.current
    await Apis.lead.add({ ...visit, confirm })
    hasSent.current = true
    void dropDraft()
    return answers
  }

  const hasFoundLeads = (answers: Answers) => isExperimental && isClueMining(answers)

  const { submit } = useSubmit(sendChecked, {
    validate: check,
    success: (answers) => (hasFoundLeads(answers) ? undefined : '提交成功'),
    onDone(answers) {
      if (!hasFoundLeads(answers))
        return navigation.replace('/lead/list', { role, initialRouteName: 'VISIT' })
      const id = answers.visitObjectId
      navigation.replace('/lead/success', isCustomer(answers) ? { customerId: id } : { projectId: id })
    },
    onFail(error) {
      const names = isExperimental && isStillFocused() ? outdatedIn(error) : []
      if (!names.length) return showFailure(error)
      void Modal.confirm({
        text: `挖掘到的${names.join('、')}客户已创建超过一周，是否确认为本次跑动挖掘？`,
        highlightedTexts: names,
        highlightedStyle: 'text-primary text-16 text-500',
        confirmText: '确认提交',
        onConfirm: () => void submit(CONFIRMED),
      })
    },
  })

  return { submit, isSent: () => hasSent.current }
}
