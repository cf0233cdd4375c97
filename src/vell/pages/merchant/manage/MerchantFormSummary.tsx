import { useEffect } from 'react'
import { SettleHelper } from '@/components/business/session/SettleHelper'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { Row } from '@/kit/Row'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { HeldId, StoreDetail } from '@/services/apis/types'
import { Farm } from '@/services/farm'
import { Toast } from '@/services/overlays'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { merchantStore } from '@/services/stores/merchantStore'
import { fields, groups } from './fields'
import { hintFor, lacksCategories } from './hints'
import { plantPress, plantRow } from './tracking'
import type { StoreField } from './values'

const addCategories = '经营品类中有二级品类待补充，补充完整后才能上传设备图片'

type RowProps = { name: StoreField; detail: StoreDetail; onPress: () => void }

function FieldRow({ name, detail, onPress }: RowProps) {
  const hint = hintFor(name, detail)
  return (
    <View>
      <Row label={fields[name].headerTitle} onPress={onPress}>
        {hint ? (
          <Text style={css('text-14 text-right', hint.isAlarm ? 'text-danger' : 'text-primary')}>
            {hint.text}
          </Text>
        ) : null}
      </Row>
      {name === 'storeBusinessScopeInfos' && lacksCategories(detail) ? (
        <View style={css('mh--12 ph-12 pv-8', styles.banner)}>
          <Text style="text-12 text-warning text-center">{addCategories}</Text>
        </View>
      ) : null}
    </View>
  )
}

async function loadDetail(query: { storeId: HeldId }) {
  const detail = await Apis.merchant.manage.detail(query)
  // The screen's title shows these figures once they have come.
  merchantStore.refresh(['STORE_COMPLETE_RATE_QUERY', 'STORE_MAIN_PIC']).catch(() => undefined)
  return detail
}

/** How complete the shop's profile is, and the way to each of its parts. */
export default function MerchantFormSummary({ navigation }: ScreenProps) {
  const { userExtra, merchant } = useStore().state
  const {
    data: detail,
    phase,
    refresh,
  } = useRequest(loadDetail, {
    query: { storeId: userExtra?.storeId },
    reloadOn: ['refresh:store-detail'],
    staysFresh: true,
  })
  useEffect(() => Farm.plant({ key: 'shop_list_sw', method: 'view' }), [])

  const back = () => {
    plantPress('shop_list_return_ck')
    navigation.goBack()
  }
  const open = (field: StoreField) => {
    plantRow(field)
    if (field === 'secondCategoryInfoList' && detail && lacksCategories(detail)) {
      return Toast.show('请先完善经营品类')
    }
    navigation.navigate('/merchant/manage/form', { field })
  }
  const preview = () =>
    navigation.navigate('/single-webview', {
      uri: `/v2/pages/merchant/merchant-detail?id=${detail?.storeId ?? ''}`,
    })

  return (
    <Page>
      <Header
        title={`完善度 ${merchant?.completeRant?.rate ?? ''}`}
        onBack={back}
        Right={<SettleHelper title="遇到问题？" onPress={() => plantPress('shop_list_problem_ck')} />}
      />
      {detail ? (
        <>
          <ScrollArea style="flex-1" contentContainerStyle="pb-12">
            {groups.map(({ title, names }) => (
              <View key={title}>
                <Text role="heading" style="text-14 text-2 mh-24 mt-16 mb--4">
                  {title}
                </Text>
                <Card type="rows">
                  {names.map((name) => (
                    <FieldRow key={name} name={name} detail={detail} onPress={() => open(name)} />
                  ))}
                </Card>
              </View>
            ))}
          </ScrollArea>
          <Footer>
            <Button size="xxl" type="secondary" onPress={preview}>
              店铺预览
            </Button>
          </Footer>
        </>
      ) : (
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      )}
    </Page>
  )
}

const styles = css.create({ banner: { backgroundColor: '#FFE1DC' } })
