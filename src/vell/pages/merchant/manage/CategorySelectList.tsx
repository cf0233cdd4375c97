import { useState } from 'react'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { ChoiceMark } from '@/kit/ChoiceMark'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Selector } from '@/kit/Selector'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { ModelRange, SecondCategoryEntry } from '@/services/apis/types'
import { Farm } from '@/services/farm'
import { listOf } from '@/services/listOf'
import { Toast } from '@/services/overlays'
import type { ScreenProps } from '@/services/routes'

const picker = 'shop_detail_category_model_picker'

/** The opener reads the choice from the record that it handed over. */
const writeInto = (entry: SecondCategoryEntry, modelRangeList: ModelRange[]) =>
  void Object.assign(entry, { modelRangeList })

/** Which models of a category the shop offers. */
export default function CategorySelectList({ navigation, route }: ScreenProps<'/merchant/manage/category'>) {
  const { secondCategory = {}, onResult } = route.params ?? {}
  const { secondCategoryId: secondCatId } = secondCategory
  const { data, phase, refresh } = useRequest(Apis.merchant.manage.secondCategoryModelRange, {
    query: { secondCatId },
  })
  const models = listOf(data)
  const [selected, setSelected] = useState(() =>
    listOf(secondCategory.modelRangeList).map(({ id }) => String(id)),
  )
  // The shop may hold models that are offered no more.
  const chosen = models.filter(({ id }) => selected.includes(String(id)))
  const isAll = chosen.length === models.length
  useFocus(() => Farm.plant({ key: `${picker}_ck`, method: 'view' }))

  const confirm = () => {
    Farm.plant({ key: `${picker}_submit_ck`, method: 'click' })
    if (!chosen.length) return Toast.show('至少选择一项')
    writeInto(secondCategory, chosen)
    onResult?.()
    navigation.goBack()
  }

  return (
    <Page>
      <Header title={secondCategory.name} />
      {data ? (
        <ScrollArea style="flex-1" contentContainerStyle="pb-12">
          <Card style="pv-0">
            <Selector<{ value: string; label?: string | null }, string[]>
              multiple
              min={1}
              appearance="list"
              aria-label="型号"
              style="mb-0"
              itemStyle="mb-0"
              options={models.map(({ id, name }) => ({ value: String(id), label: name }))}
              value={selected}
              onChange={({ value }) => setSelected(value)}
            >
              {({ label, index }) => (
                <View
                  style={css('height-56 justify-center', index > 0 && 'border-top-0.5 border-top-line-1')}
                >
                  <Text style="text-16">{label}</Text>
                </View>
              )}
            </Selector>
          </Card>
        </ScrollArea>
      ) : (
        <View style="flex-1">
          <EmptyStatus phase={phase} retry={refresh} />
        </View>
      )}
      {data ? (
        <Footer style="row items-center">
          <Button
            type="flat"
            hitSlop={12}
            textStyle="text-1"
            onPress={() => setSelected(isAll ? [] : models.map(({ id }) => String(id)))}
          >
            <View style="row items-center gap-8">
              <ChoiceMark isChecked={isAll} />
              <Text style="text-14">{isAll ? '取消全选' : '全选'}</Text>
            </View>
          </Button>
          <Text style="flex-1 text-14 text-2">
            已选<Text style="text-14 text-warning">{chosen.length}</Text>项
          </Text>
          <Button size="xl" disabled={!chosen.length} onPress={confirm}>
            确定提交
          </Button>
        </Footer>
      ) : null}
    </Page>
  )
}
