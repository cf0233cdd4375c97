import { Banner } from '@/kit/Banner'
import { Button } from '@/kit/Button'
import { Header } from '@/kit/Header'
import { Text } from '@/kit/Text'
import type { SalesRole } from '@/services/apis/types'
import { push } from '@/services/context'
import { omega } from '@/services/omega'
import { useStore } from '@/services/store'

const kinds = {
  VISIT: { title: '新增跑动', records: '跑动记录' },
  AC_VISIT: { title: '新增陪访', records: '跑动管理' },
}

type Props = { visitType: keyof typeof kinds; role?: SalesRole }

/** Over the form of a visit: the way to those that are recorded already, and who records this one. */
export function VisitHead({ visitType, role }: Props) {
  const { userInfo } = useStore().state
  const { title, records } = kinds[visitType]
  const openRecords = () => {
    omega.onEvent('rizad_crm_lead_form_record_ck')
    void push('/lead/list', { role, initialRouteName: visitType })
  }
  return (
    <>
      <Header
        title={title}
        Right={
          <Button type="flat" hitSlop={10} onPress={openRecords}>
            {records}
          </Button>
        }
      />
      <Banner noIcon>
        <Text style="text-600">记录人：</Text>
        {userInfo.name}
      </Banner>
    </>
  )
}
