import { useState } from 'react'
import { NothingFound } from '@/components/business/fields/NothingFound'
import { PickedRecord } from '@/components/business/fields/PickedRecord'
import { SearchBar } from '@/components/business/fields/SearchBar'
import { useAnswer } from '@/components/business/fields/useAnswer'
import { useFilterValues } from '@/components/business/filter/useFilterValues'
import { Button } from '@/kit/Button'
import { Header } from '@/kit/Header'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { List } from '@/kit/List'
import { Page } from '@/kit/Page'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import type { EnterpriseRecord } from '@/services/apis/types'
import type { ScreenProps } from '@/services/routes'
import { findEnterprises, register } from './registers'
import type { EnterpriseSearch } from './registers'

type Chosen = { search: EnterpriseSearch; enterprise: EnterpriseRecord }

/** How long the search waits for further typing, in milliseconds: each one costs a call to an outside register. */
const typingTime = 1000

/** Picks a company from the platform's register or, when it is not there, from the register of all companies. */
export default function EnterprisePicker({ navigation }: ScreenProps) {
  const [search, follow] = useFilterValues<EnterpriseSearch>(
    { keyword: '', isRemote: false, run: 0 },
    typingTime,
  )
  const { keyword, run } = search
  const [chosen, setChosen] = useState<Chosen>()
  // A company that was picked from an older search counts no more, even if its registration ends later.
  const enterprise = chosen?.search === search ? chosen.enterprise : undefined
  const answer = useAnswer(navigation)
  const { submit: pick } = useSubmit(
    async (row: EnterpriseRecord): Promise<Chosen> => ({ search, enterprise: await register(row) }),
    { onDone: setChosen },
  )

  return (
    <Page backgroundColor={enterprise ? 'white' : undefined}>
      <Header />
      <SearchBar
        autoFocus
        placeholder="请输入企业名称进行搜索"
        onSearch={(text) => follow({ keyword: text, isRemote: false, run })}
      />
      {enterprise ? (
        <PickedRecord
          caption="公司详细信息"
          name={enterprise.name}
          labelWidth={128}
          rows={[
            { label: '法定代表人', value: enterprise.legalPerson },
            { label: '统一社会信用代码', value: enterprise.unifiedSocialCreditCode },
          ]}
          onConfirm={() => answer('change:enterprise', enterprise)}
        />
      ) : (
        <List
          query={search}
          onRequest={findEnterprises}
          ItemSeparatorComponent={Separator}
          ListEmptyComponent={
            keyword ? (
              <NothingFound
                title="您输入的企业不存在"
                addText="手动添加企业"
                onAdd={() => navigation.push('/enterprise/form', { name: keyword.trim() })}
              />
            ) : null
          }
          ListFooterComponent={
            keyword ? (
              <Button
                type="flat"
                style="height-48"
                onPress={() => follow({ keyword, isRemote: true, run: run + 1 })}
              >
                <Text style="text-14 text-2" highlightedTexts={['点这里']}>
                  找不到企业？点这里
                </Text>
              </Button>
            ) : null
          }
          renderItem={({ item }) => (
            <Touchable style="justify-center bg-white ph-12 pv-12 min-height-56" onPress={() => pick(item)}>
              <Text
                style="text-16"
                highlightedTexts={keyword ? [keyword] : undefined}
                highlightedStyle="text-warning"
              >
                {item.name || '-'}
              </Text>
            </Touchable>
          )}
        />
      )}
    </Page>
  )
}
