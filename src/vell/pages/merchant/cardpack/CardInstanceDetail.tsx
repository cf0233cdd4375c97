import { Card } from '@/kit/Card'
import { Header } from '@/kit/Header'
import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { Row } from '@/kit/Row'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import { Farm } from '@/services/farm'
import type { ScreenProps } from '@/services/routes'
import { CardInstanceItem } from '../cards/CardInstanceItem'
import { CardPackageRule } from '../cards/CardPackageRule'

/** One of the merchant's lead cards. */
export default function CardInstanceDetail({
  navigation,
  route,
}: ScreenProps<'/merchant/cardpack/instance-detail'>) {
  const { id } = route.params ?? {}
  const { data, phase, refresh } = useRequest(Apis.merchant.cardPack.instanceDetail, {
    query: { id },
    refreshOnWindowFocus: true,
  })
  const plant = (point: string, method: string) =>
    Farm.plant({ key: `vell_app_card_instance_detail_${point}`, method, params: { id } })
  useFocus(() => plant('sw', 'view'))

  const openRecord = () => {
    plant('history_ck', 'click')
    navigation.navigate('/merchant/cardpack/instance-record', { cardInstanceId: id })
  }
  return (
    <Page>
      <Header />
      {data ? (
        <ScrollArea style="flex-1" contentContainerStyle="pb-12">
          <CardInstanceItem data={data} simple withStatus disabled />
          <Card type="rows">
            <Row label="使用记录" onPress={openRecord}>
              查看详情
            </Row>
          </Card>
          <Card>
            <CardPackageRule cardInfo={data.cardInfo} />
          </Card>
        </ScrollArea>
      ) : (
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      )}
    </Page>
  )
}
