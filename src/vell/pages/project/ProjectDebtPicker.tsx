import { useState } from 'react'
import { SearchBar } from '@/components/business/fields/SearchBar'
import { useAnswer } from '@/components/business/fields/useAnswer'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { IconCheck } from '@/kit/icons/IconCheck'
import { List } from '@/kit/List'
import { Page } from '@/kit/Page'
import { Separator } from '@/kit/Separator'
import { Touchable } from '@/kit/Touchable'
import type { PageRequest } from '@/kit/hooks/usePagedList'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { HeldId, ReceivableProject } from '@/services/apis/types'
import type { ScreenProps } from '@/services/routes'
import { ProjectLine } from './parts/ProjectLine'
import { useChosen } from './parts/useChosen'

type Query = { customerId?: HeldId; search?: string }

const loadDebts = async ({ query, setData }: PageRequest<ReceivableProject, Query>) =>
  setData(await Apis.project.receivableProjectList(query))

/** Picks among the projects on which a customer owes money. */
export default function ProjectDebtPicker({ navigation, route }: ScreenProps<'/project/debt-picker'>) {
  const { customerId, defaultValue } = route.params ?? {}
  const [search, setSearch] = useState<string>()
  const { chosen, isChosen, toggle } = useChosen(defaultValue, ({ projectId }) => projectId)
  const answer = useAnswer(navigation)

  return (
    <Page>
      <Header />
      <SearchBar placeholder="请输入工程名称进行搜索" onSearch={setSearch} />
      <View style="flex-1">
        <List
          query={{ customerId, search }}
          onRequest={loadDebts}
          keyExtractor={(project, index) => String(project.projectId ?? index)}
          ItemSeparatorComponent={Separator}
          renderItem={({ item }) => (
            <Touchable
              role="checkbox"
              aria-checked={isChosen(item)}
              style="row items-center bg-white ph-12 pv-12"
              onPress={() => toggle(item)}
            >
              <ProjectLine project={item} search={search} />
              <View style="width-20 ml-12">
                {isChosen(item) ? <IconCheck width={20} height={20} style={css('text-primary')} /> : null}
              </View>
            </Touchable>
          )}
        />
      </View>
      <Footer style="row">
        <Button
          size="xxl"
          disabled={!chosen.length}
          onPress={() => answer('pick:debt-project', { value: chosen })}
        >
          确定
        </Button>
      </Footer>
    </Page>
  )
}
