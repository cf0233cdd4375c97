import { useRef, useState } from 'react'
import { Empty } from '@/kit/Empty'
import { Header } from '@/kit/Header'
import { useEvent } from '@/kit/hooks/useEvent'
import { useFocus } from '@/kit/hooks/useFocus'
import { useLater } from '@/kit/hooks/useLater'
import { List } from '@/kit/List'
import type { ListHandle } from '@/kit/List'
import { Page } from '@/kit/Page'
import { RecordButton } from '@/kit/RecordButton'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import type { PageRequest } from '@/kit/hooks/usePagedList'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { UnlinkedFund } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { Toast } from '@/services/overlays'
import type { ScreenProps } from '@/services/routes'
import { FundCard } from './FundCard'

const nothingLeft = '暂无未关联资金'
const everything = {}

/** Money that came in without saying what for. */
export default function UnlinkedAmountList({
  navigation,
}: ScreenProps<'/project-billing/unlinked-amount-list'>) {
  const list = useRef<ListHandle>(null)
  const [total, setTotal] = useState(0)
  const isMarked = useRef(false)
  const later = useLater()

  // Loads anew when the list is seen again after a fund was linked on another screen.
  useEvent('refresh:unlinked-amount-list', () => void (isMarked.current = true))
  useFocus(() => {
    if (isMarked.current) list.current?.reload()
  })

  const leave = () => {
    // A user who has opened another screen meanwhile stays there: the list loads again when he comes back.
    if (!navigation.isFocused()) return void (isMarked.current = true)
    Toast.show(nothingLeft)
    navigation.goBack()
  }
  const load = async ({ page, setData, setHasMore }: PageRequest<UnlinkedFund>) => {
    const isAfterLink = isMarked.current
    isMarked.current = false
    const reply = await Apis.projectBilling.unlinkedAmountList({ page }).catch((error: unknown) => {
      // The list still shows the linked fund, so it loads again when it is next seen.
      if (isAfterLink) isMarked.current = true
      throw error
    })
    setData(reply?.records)
    setHasMore(reply?.last === false)
    setTotal(numberOf(reply?.totalElements))
    if (isAfterLink && page === 1 && !listOf(reply?.records).length) later(350, leave)
  }

  const link = (fund: UnlinkedFund) =>
    navigation.navigate('/project-billing/project-list', {
      type: 'LINK_AMOUNT',
      unlinkedData: fund,
      initKeyword: listOf(fund.associableLessees)[0]?.lesseeName ?? '',
      lessorSubjectId: fund.lessorSubjectId,
    })

  return (
    <Page>
      <Header />
      <List
        ref={list}
        query={everything}
        onRequest={load}
        keyExtractor={({ billPayFlowId }, index) => String(billPayFlowId ?? index)}
        ListHeaderComponent={
          total > 0 ? (
            <Text style="text-12 text-2 text-center mt-12">点击以下资金，选择工程进行关联</Text>
          ) : null
        }
        ListEmptyComponent={<Empty>{nothingLeft}</Empty>}
        renderItem={({ item }) => (
          <FundCard fund={item}>
            {item.associableLesseeTip ? (
              <Tile>
                <Text style="text-12 text-2">{item.associableLesseeTip}</Text>
              </Tile>
            ) : null}
            <Separator />
            <View style="row justify-end">
              <RecordButton type="secondary" size="md" onPress={() => link(item)}>
                关联资金
              </RecordButton>
            </View>
          </FundCard>
        )}
      />
    </Page>
  )
}
