import { useRef, useState } from 'react'
import { useOpenCheck } from '@/components/business/hooks/useOpenCheck'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { Footer } from '@/kit/Footer'
import { SchemaForm } from '@/kit/form/SchemaForm'
import type { SchemaFormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { IconDelete } from '@/kit/icons/IconDelete'
import { openAlert, openConfirm } from '@/kit/overlays/dialogs'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Apis } from '@/services/apis'
import type { Authorizer } from '@/services/apis/types'
import type { ScreenProps } from '@/services/routes'
import { personFields } from './personFields'
import type { PersonValues } from './personFields'

type Props = ScreenProps<'/league-order/create/authorizer-detail'>

const success = '操作成功~！'

/** Names somebody who may act for a customer, corrects or removes him. */
export default function AuthorizerDetail({ navigation, route, kind = 'standard' }: Props) {
  const { customerId, data, callback } = route.params ?? {}
  const { id, authorizerName, authorizerIdNumber, authorizerPhone, signatoryFlag } = data ?? {}
  const form = useRef<SchemaFormHandle<PersonValues>>(null)
  const checkOpen = useOpenCheck()
  const isStillFocused = useIsStillFocused()
  const isPhoneLocked = kind === 'excavator' && Boolean(signatoryFlag && authorizerPhone)
  const [fields] = useState(() => personFields(isPhoneLocked))

  const leave = (person: Authorizer | null) => {
    if (typeof callback === 'function') callback(person)
    navigation.goBack()
  }

  const { submit: save } = useSubmit(
    async () => {
      const [values] = form.current!.getFieldsValue()
      const { authorizerName, authorizerIdNumber } = values
      const isRight = await Apis.leagueOrder.checkAuthorizerIdNumber({ authorizerName, authorizerIdNumber })
      checkOpen()
      if (isRight !== true) {
        if (isStillFocused()) {
          await openAlert({ title: '提示', text: '该授权人姓名与身份证号不匹配，请确认后重新输入。' })
        }
        throw new Error()
      }
      const person = id ? { ...values, id } : { ...values, customerId }
      await (id ? Apis.leagueOrder.editAuthorizer(person) : Apis.leagueOrder.addAuthorizer(person))
      return person
    },
    { validate: () => form.current?.validateFields(), success, onDone: leave },
  )

  const { submit: remove } = useSubmit(() => Apis.leagueOrder.deleteAuthorizer({ id }), {
    async validate() {
      if (!(await openConfirm({ title: '确认删除该授权人信息？' }))) throw new Error()
    },
    success,
    onDone: () => leave(null),
  })

  return (
    <Page>
      <Header title={id ? '编辑授权人' : '新增授权人'} />
      <ScrollArea style="flex-1">
        <SchemaForm<PersonValues>
          ref={form}
          fields={fields}
          initialValues={{
            authorizerName: authorizerName ?? '',
            authorizerIdNumber: authorizerIdNumber ?? '',
            authorizerPhone: authorizerPhone ?? '',
          }}
        />
        {id && kind === 'standard' ? (
          <Card onPress={() => remove()} style="row items-center justify-center gap-8">
            <IconDelete width={20} height={20} style={css('text-danger')} />
            <Text style="text-16 text-danger">删除授权人</Text>
          </Card>
        ) : null}
      </ScrollArea>
      <Footer>
        <Button size="xxl" onPress={() => save()}>
          {id ? '确认修改' : '确认'}
        </Button>
      </Footer>
    </Page>
  )
}
