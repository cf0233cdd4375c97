/*
 * Lays out the widgets for data with fixed samples: label lists, buttons, two tables, a row with
 * slide actions and a check box. The press handlers answer with a toast that names what was
 * pressed, so one sees which handler ran. Only the check box has state.
 */
import { useState } from 'react'
import { Toast } from '@/services/overlays'
import { Badge } from '../Badge'
import { ButtonGroup } from '../ButtonGroup'
import { Card } from '../Card'
import { CheckBox } from '../CheckBox'
import { CrossTable } from '../CrossTable'
import { LabelValueList } from '../LabelValueList'
import { Separator } from '../Separator'
import { SlideItem } from '../SlideItem'
import { Table } from '../Table'
import { Text } from '../Text'
import { Title } from '../Title'
import { View } from '../View'

const orders = [
  { id: 1, model: 'GTJZ1012', count: 6, price: 1280 },
  { id: 2, model: 'GTBZ16A', count: 2, price: 3600 },
]
/**
 * The entries differ on purpose: plain text, an element as value, a `false` as a condition like
 * `isShown && {…}` leaves it, and one that can be pressed. Without `as const` the `false` would
 * widen to `boolean` in the array's type.
 */
const details = [
  { label: '客户名称', value: '上海建筑工程有限公司第三分公司' },
  { label: '合同金额', value: <Badge color="orange">待确认</Badge> },
  false as const,
  { label: '联系人', value: '王建国', onPress: () => Toast.show('联系人') },
]

/**
 * The cross table's data is a list of rows: three for the three row headers, each with five cells
 * for the five column headers. A cell holds row times column, so "10 米" under "直臂" shows 2 × 3 =
 * 6. Its `key` is the column and repeats from row to row.
 */
export function Records() {
  // The check box takes its value from here, so a tick stays only because `onChange` writes it
  // back.
  const [isAgreed, setIsAgreed] = useState(false)
  return (
    <View style="gap-12">
      <Card style="gap-12">
        <Title>订单信息</Title>
        <LabelValueList data={details} />
        <Separator />
        <LabelValueList alignment="justify" data={details} separator={<Separator style="mv-8" />} />
        <Separator />
        <LabelValueList alignment="vertical" data={details.slice(0, 1)} />
        <ButtonGroup
          collapseThreshold="3"
          data={['退场', '续租', '换机', '报修'].map((children) => ({
            children,
            onPress: () => Toast.show(children),
          }))}
        />
      </Card>
      <Table
        headerTips="价格为不含税日租金"
        columns={[
          { title: '型号', render: 'model' },
          { title: '数量', render: ({ count }) => `${count} 台`, width: 80 },
          { title: '单价', render: ({ price }) => `¥${price}`, align: 'right', width: 100 },
        ]}
        data={orders}
        onRowPress={({ model }) => Toast.show(model)}
      />
      <CrossTable
        crossHeader={{ title: '米数 / 类型' }}
        columnHeaders={['剪叉', '曲臂', '直臂', '蜘蛛', '桅柱'].map((title) => ({ title }))}
        rowHeaders={['8 米', '10 米', '12 米'].map((title) => ({ title }))}
        data={[1, 2, 3].map((row) => [1, 2, 3, 4, 5].map((column) => ({ title: row * column, key: column })))}
        onCellPress={({ title }) => Toast.show(String(title))}
      />
      <SlideItem
        style="bg-white pa-12 justify-start"
        onPress={() => Toast.show('打开')}
        actions={[
          { name: '编辑', style: 'bg-primary', onPress: () => Toast.show('编辑') },
          { name: '删除', onPress: () => Toast.show('删除') },
        ]}
      >
        <Text>向左滑动显示操作</Text>
      </SlideItem>
      <CheckBox value={isAgreed} onChange={({ value }) => setIsAgreed(value)}>
        我已阅读并同意协议
      </CheckBox>
    </View>
  )
}
