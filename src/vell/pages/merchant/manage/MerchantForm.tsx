import { useEffect } from 'react'
import '@/components/business/fieldTypes/formItems'
import { Button } from '@/kit/Button'
import { Empty } from '@/kit/Empty'
import { Form } from '@/kit/form/Form'
import type { FormField } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useEvent } from '@/kit/hooks/useEvent'
import { useSystemBack } from '@/kit/hooks/useSystemBack'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { eventEmitter } from '@/services/events'
import type { ScreenNavigation, ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { Example } from './Example'
import { fields, isStoreField } from './fields'
import MerchantPhone from './MerchantPhone'
import { plantField } from './tracking'
import { useStoreForm } from './useStoreForm'
import { valuesOf } from './values'
import type { StoreField, StoreValues } from './values'

const SETTLED_IN = 4

const mainPhoto: FormField<StoreValues>[] = [
  { name: 'storeMainImage', type: 'zelMainImage' },
  { type: 'group' },
]

type Props = { field: StoreField; navigation: ScreenNavigation }

function FieldForm({ field, navigation }: Props) {
  const { userExtra } = useStore().state
  const {
    formRef,
    detail,
    settings,
    phase,
    scrollProps,
    handleLoad,
    handleSubmit,
    handleValuesChange,
    handleBack,
  } = useStoreForm({ field, navigation })
  const { headerTitle, item } = fields[field]
  // A choice of categories is saved as soon as it is made.
  const savesAtOnce = field === 'storeBusinessScopeInfos'
  useEffect(() => plantField(field, 'sw'), [field])
  useEvent('refresh:store-detail', handleLoad)
  useEvent('H5_CATEGORY_CHANGE', handleLoad)
  useSystemBack(handleBack)

  const choose = (
    <Button type="flat" hitSlop={10} onPress={() => eventEmitter.emit('pick:merchant-category')}>
      选择品类
    </Button>
  )
  return (
    <Page>
      <Header
        title={headerTitle}
        onBack={handleBack}
        Right={detail && savesAtOnce && userExtra?.settleInStatus === SETTLED_IN ? choose : undefined}
      />
      {detail && item ? (
        <Form<StoreValues>
          ref={formRef}
          fields={[{ type: 'group' }, ...(field === 'storePics' ? mainPhoto : []), item(settings)]}
          initialValues={valuesOf(detail)}
          prepend={<Example field={field} />}
          scrollProps={scrollProps}
          submitText="保存"
          onValuesChange={handleValuesChange}
          onSubmit={savesAtOnce ? undefined : handleSubmit}
        />
      ) : (
        <EmptyStatus shape="cards" phase={phase} retry={handleLoad} />
      )}
    </Page>
  )
}

/** One part of the shop's profile. */
export default function MerchantForm({ navigation, route }: ScreenProps<'/merchant/manage/form'>) {
  const { field } = route.params ?? {}
  if (field === 'storeInChargePersonPhone') return <MerchantPhone navigation={navigation} route={route} />
  if (isStoreField(field)) return <FieldForm key={field} field={field} navigation={navigation} />
  return (
    <Page>
      <Header title="店铺资料" />
      <Empty />
    </Page>
  )
}
