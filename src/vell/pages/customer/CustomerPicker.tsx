import { useState } from 'react'
import { AddButton } from '@/components/business/fields/AddButton'
import { NothingFound } from '@/components/business/fields/NothingFound'
import { PickedRecord } from '@/components/business/fields/PickedRecord'
import { SearchBar } from '@/components/business/fields/SearchBar'
import { useAnswer } from '@/components/business/fields/useAnswer'
import { Header } from '@/kit/Header'
import { List } from '@/kit/List'
import { Page } from '@/kit/Page'
import { pagesOf } from '@/kit/pagesOf'
import { Separator } from '@/kit/Separator'
import { Apis } from '@/services/apis'
import type { CustomerRecord, CustomerSearch, Sparse } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { Toast } from '@/services/overlays'
import { isFoundIn } from '@/services/phoneNumber'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { ChosenBar } from './parts/ChosenBar'
import { CustomerRow } from './parts/CustomerRow'
import type { ListedCustomer } from './parts/CustomerRow'

type Chosen = Record<string, CustomerRecord>
type Props = ScreenProps<'/customer/picker'>

function toggled(chosen: Chosen, customer: CustomerRecord): Chosen {
  const id = String(customer.id)
  const { [id]: held, ...others } = chosen
  return held ? others : { ...chosen, [id]: customer }
}

/** Picks one of the store's customers, or several. */
export default function CustomerPicker({ navigation, route, kind }: Props) {
  const { multiple = false, defaultValue, disabledValues } = route.params ?? {}
  const { storeId, merchantId } = useStore().state.userExtra ?? {}
  const [search, setSearch] = useState('')
  const [one, setOne] = useState<CustomerRecord>()
  const [several, setSeveral] = useState<Chosen>(defaultValue ?? {})
  const answer = useAnswer(navigation)

  const locked = listOf(disabledValues)
  const excludeIds = locked.map(({ id }) => id)
  const load = pagesOf(async (query: Sparse<CustomerSearch> & { search: string }) => {
    const reply = await Apis.customer.page(query)
    if (reply?.last === false) return reply
    // The server's pages leave out the customers that cannot be chosen: they are added after the last page.
    const rest: ListedCustomer[] = locked
      .filter(({ name, phone }) => isFoundIn([name, phone], query.search))
      .map((customer) => ({ ...customer, disabled: true }))
    return { records: [...listOf(reply?.records), ...rest] }
  })

  const toggle = (customer: ListedCustomer) => {
    if (customer.disabled) return Toast.show('跑动对象不可作为挖掘到的客户')
    setSeveral(toggled(several, customer))
  }
  const add = () => navigation.push('/customer/form')

  return (
    <Page>
      <Header Right={kind === 'excavator' ? <AddButton label="新增客户" onPress={add} /> : undefined} />
      <SearchBar
        placeholder="请输入客户姓名/企业/手机号进行搜索"
        onSearch={(text) => {
          setSearch(text)
          setOne(undefined)
        }}
      />
      {one ? (
        <PickedRecord
          name={one.name}
          rows={[
            { label: '联系方式', value: one.phone },
            { label: '身份证', value: one.idCardNo },
          ]}
          onConfirm={() => answer('pick:customer', one)}
        />
      ) : (
        <List
          query={{ storeId, merchantId, search, excludeIds }}
          onRequest={load}
          reloadOn={['refresh:customer']}
          keyExtractor={(customer, index) => String(customer.id ?? index)}
          ItemSeparatorComponent={Separator}
          ListEmptyComponent={
            search ? <NothingFound title="您输入的客户不存在" addText="手动添加客户" onAdd={add} /> : null
          }
          renderItem={({ item }) => (
            <CustomerRow
              customer={item}
              search={search}
              isChosen={multiple ? String(item.id) in several : undefined}
              onPress={() => (multiple ? toggle(item) : setOne(item))}
            />
          )}
        />
      )}
      {multiple ? (
        <ChosenBar
          customers={Object.values(several)}
          onRemove={toggle}
          onConfirm={() => answer('pick:customer:multiple', several)}
        />
      ) : null}
    </Page>
  )
}
