import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { IconAddCircle } from '@/kit/icons/IconAddCircle'
import { List } from '@/kit/List'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { EnterpriseSubjectCard } from './EnterpriseSubjectCard'

/** The companies under which the merchant itself signs. */
export default function EnterpriseSubjectList({ navigation }: ScreenProps) {
  const { merchantId } = useStore().state.userExtra ?? {}
  const { data, phase, refresh } = useRequest(Apis.merchant.enterprise.list, {
    query: { merchantId },
    refreshOnWindowFocus: true,
    reloadOn: ['refresh:enterprise-subject-list'],
  })

  return (
    <Page>
      <Header />
      <View style="flex-1">
        {data === undefined ? (
          <EmptyStatus shape="cards" phase={phase} retry={refresh} />
        ) : (
          <List
            data={data}
            keyExtractor={({ id }, index) => String(id ?? index)}
            ListEmptyComponent={<EmptyStatus phase="idle" retry={refresh} />}
            renderItem={({ item }) => <EnterpriseSubjectCard subject={item} />}
          />
        )}
      </View>
      <Footer>
        <Button
          size="xxl"
          IconLeft={IconAddCircle}
          onPress={() => navigation.push('/enterprise/subject/form')}
        >
          新增企业主体
        </Button>
      </Footer>
    </Page>
  )
}
