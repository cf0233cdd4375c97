import { useRef } from 'react'
import '@/components/business/fieldTypes/fieldTypes'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Form } from '@/kit/form/Form'
import type { FormField, FormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useLater } from '@/kit/hooks/useLater'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Modal } from '@/kit/overlays/packageModal'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { Apis } from '@/services/apis'
import type { Id, SalesPerson } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'

type Values = { toBdId?: Id | null }

const fieldsFor = (options: SalesPerson[]): FormField<Values>[] => [
  { type: 'group' },
  {
    name: 'toBdId',
    type: 'picker',
    label: '转交给',
    placeholder: '请选择其他人员',
    labelKey: 'name',
    valueKey: 'id',
    required: true,
    options,
  },
]

/** Hands one customer, or all of a colleague, to another one. */
export default function CustomerForm({ navigation, route }: ScreenProps<'/me/teams/handover'>) {
  const { fromBdId, fromCustomerId } = route.params ?? {}
  const { storeId, merchantId } = useStore().state.userExtra ?? {}
  const staff = useRequest(Apis.me.team.saleBdList, { query: { storeId, merchantId } })
  const others = listOf(staff.data).filter(({ id }) => !isSameId(id, fromBdId))
  const form = useRef<FormHandle<Values>>(null)
  const later = useLater()

  const chosen = () => others.find(({ id }) => isSameId(id, form.current?.getValues().toBdId))
  const { submit, isSending } = useSubmit(
    () => {
      const { id, name, phone } = chosen() ?? {}
      const from = fromCustomerId ? { fromCustomerId } : { fromBdId }
      return Apis.me.team.handover({ toBdId: id, toBdName: name, toBdPhone: phone, ...from })
    },
    {
      async validate() {
        await form.current?.validate()
        await Modal.confirm({ title: '提示', text: `确认将客户转交给${chosen()?.name ?? ''}吗？` })
      },
      success: '转交成功',
      events: ['refresh:after-handover-customer'],
      onDone: () => later(300, navigation.goBack),
    },
  )

  return (
    <Page>
      <Header />
      {staff.data === undefined ? (
        <EmptyStatus shape="cards" phase={staff.phase} retry={staff.refresh} />
      ) : (
        <Form<Values>
          ref={form}
          fields={fieldsFor(others)}
          footer={
            <Footer>
              <Button size="xxl" loading={isSending} onPress={() => submit()}>
                转交
              </Button>
            </Footer>
          }
        />
      )}
    </Page>
  )
}
