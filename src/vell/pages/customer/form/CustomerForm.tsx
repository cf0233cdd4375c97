import { useEffect, useRef, useState } from 'react'
import type { CustomerKind } from '@/components/business/customer/customerKinds'
import { useAuth } from '@/components/business/session/useAuth'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Form } from '@/kit/form/Form'
import type { FormChange, FormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { eventEmitter } from '@/services/events'
import { omega } from '@/services/omega'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { fieldsOf } from './fields'
import { loadForm } from './loadForm'
import type { Loaded } from './loadForm'
import { nameHelp } from './NameHelp'
import { useCardAddress } from './useCardAddress'
import { useSaving } from './useSaving'
import { modeOf } from './values'
import type { Values } from './values'

type Props = ScreenProps<'/customer/form'>

const titles = { add: '新增客户', copy: '复制客户', edit: '编辑客户' }

/** Makes a customer, changes one or copies one. */
export default function CustomerForm({ navigation, route, kind = 'standard' }: Props) {
  const { isUpdateSignSubject, screen, ...given } = route.params ?? {}
  const isForSubjects = kind === 'excavator' && Boolean(isUpdateSignSubject)
  const { storeId, merchantId } = useStore().state.userExtra ?? {}
  const mode = modeOf(given)
  const { data, phase, refresh } = useRequest(loadForm, { query: { given, kind, storeId, merchantId } })
  useFocus(() => omega.onEvent('rizad_crm_customer_form_sw', { type: mode === 'edit' ? 'edit' : 'add' }))

  useEffect(
    function tellSubjectsOnLeaving() {
      if (!isForSubjects) return
      return navigation.addListener('beforeRemove', () =>
        eventEmitter.emit('refresh:business-form-sign-subject'),
      )
    },
    [isForSubjects, navigation],
  )

  return (
    <Page>
      <Header title={titles[mode]} />
      {data ? (
        <LoadedForm kind={kind} loaded={data} isForSubjects={isForSubjects} navigation={navigation} />
      ) : (
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      )}
    </Page>
  )
}

type LoadedProps = Pick<Props, 'navigation'> & { kind: CustomerKind; loaded: Loaded; isForSubjects: boolean }

function LoadedForm(props: LoadedProps) {
  const { kind, loaded } = props
  const form = useRef<FormHandle<Values>>(null)
  const { checkAuthority } = useAuth()
  const fillAddress = useCardAddress(form)
  const { submit } = useSaving({ ...props, form })
  const [fields] = useState(() =>
    fieldsOf({
      kind,
      loaded,
      canChangeSales: Boolean(checkAuthority('EDIT_BD')),
      onFillAddress: () => void fillAddress(),
    }),
  )

  /** The name is kept in its own field and in the identity card's: a change to one goes to the other. */
  const follow = (change: FormChange<Values>) => {
    const { current } = form
    if (!current) return
    if (change.name === 'name') {
      current.setConfigs({
        name: { helpText: nameHelp({ name: change.value }) },
        idCard: { customerName: change.value },
      })
    }
    const nameOnCard = change.name === 'idCard' && change.value?.customerName
    if (nameOnCard && nameOnCard !== change.values.name) {
      current.setValues({ name: nameOnCard })
      current.setConfigs({ name: { helpText: '' }, idCard: { customerName: nameOnCard } })
    }
  }

  return (
    <Form<Values>
      ref={form}
      fields={fields}
      initialValues={loaded.values}
      onValuesChange={follow}
      footer={
        <Footer>
          <Button size="xxl" onPress={() => submit()}>
            {loaded.mode === 'edit' ? '保存修改' : '保存'}
          </Button>
        </Footer>
      }
    />
  )
}
