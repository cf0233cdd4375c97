/*
 * Lets the user search the sales staff of a store, look at one person and hand that person back to
 * the screen that asked. The store's ids come from the signed-in user's data and form the list's
 * query together with the search text. Pressing a row only puts the person into `chosen`, which
 * swaps the list for a record with a confirm button. Confirming is what sends the answer, and a
 * new search drops the choice and brings the list back.
 */
import { useState } from 'react'
import { NothingFound } from '@/components/business/fields/NothingFound'
import { PickedRecord } from '@/components/business/fields/PickedRecord'
import { SearchBar } from '@/components/business/fields/SearchBar'
import { useAnswer } from '@/components/business/fields/useAnswer'
import { Header } from '@/kit/Header'
import { List } from '@/kit/List'
import { Page } from '@/kit/Page'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import type { PageRequest } from '@/kit/hooks/usePagedList'
import { Apis } from '@/services/apis'
import type { HeldId, SalesPerson } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { isFoundIn } from '@/services/phoneNumber'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'

/**
 * `search` is part of the query although the server never gets it, so that `load` can filter by
 * it.
 */
type Query = { storeId: HeldId; merchantId: HeldId; search: string }

/** The server lists everybody: the search is done here. */
async function load({ query, setData }: PageRequest<SalesPerson, Query>) {
  // Splits off the search text, so that only storeId and merchantId are sent.
  const { search, ...store } = query
  const staff = listOf(await Apis.customer.getSalesBdList(store))
  // Name and phone are both searched. The whole result is set in one go, and hasMore is left
  // untouched, as there are no further pages to ask for.
  setData(staff.filter(({ name, phone }) => isFoundIn([name, phone], search)))
}

/** Picks one of the store's sales staff. */
export default function BusinessDeveloperPicker({ navigation }: ScreenProps) {
  // Without userExtra both ids are undefined, and the query carries them like that.
  const { storeId, merchantId } = useStore().state.userExtra ?? {}
  const [search, setSearch] = useState('')
  // Undefined means that the list is showing; it also decides the page's background.
  const [chosen, setChosen] = useState<SalesPerson>()
  // Bound to this screen's navigation; the name 'pick:businessDeveloper' used below has to match
  // the one that the asking screen waits for.
  const answer = useAnswer(navigation)

  return (
    <Page backgroundColor={chosen ? 'white' : undefined}>
      <Header />
      <SearchBar
        placeholder="请输入BD姓名/手机号进行搜索"
        onSearch={(text) => {
          setSearch(text)
          // Without this the record picked before would go on covering the results of the new
          // search.
          setChosen(undefined)
        }}
      />
      {chosen ? (
        <PickedRecord
          name={chosen.name}
          rows={[{ label: '联系方式', value: chosen.phone }]}
          onConfirm={() => answer('pick:businessDeveloper', chosen)}
        />
      ) : (
        <List
          query={{ storeId, merchantId, search }}
          onRequest={load}
          keyExtractor={({ id }, index) => String(id ?? index)}
          ItemSeparatorComponent={Separator}
          ListEmptyComponent={search ? <NothingFound title="您输入的销售BD不存在" /> : null}
          renderItem={({ item }) => (
            <Touchable
              style="row items-center bg-white ph-12 pv-12 min-height-56"
              onPress={() => setChosen(item)}
            >
              <Text
                style="text-16 min-width-56 mr-12"
                highlightedTexts={search ? [search] : undefined}
                highlightedStyle="text-warning"
              >
                {item.name || '-'}
              </Text>
              <Text style="flex-1 text-14 text-2">{item.phone}</Text>
            </Touchable>
          )}
        />
      )}
    </Page>
  )
}
