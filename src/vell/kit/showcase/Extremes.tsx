/*
 * Feeds a handful of awkward strings and records to many widgets at once, so that a layout that
 * bursts, wraps badly or collapses shows on one screen. The constants below are shared: the same
 * options go to selectors and radios, the same rows to lists, a table and a timeline. Chosen
 * values are fixed and no change handlers are passed, so the screen looks the same each time it is
 * opened. The last card adds pictures with a bare path, with null, and with an empty record and an
 * empty `sourceSet`.
 */
import { Badge } from '../Badge'
import { Banner } from '../Banner'
import { Button } from '../Button'
import { Card } from '../Card'
import { CheckBox } from '../CheckBox'
import { CollapseItem } from '../CollapseItem'
import { Image } from '../Image'
import { Input } from '../Input'
import { LabelValueList } from '../LabelValueList'
import { Radio } from '../Radio'
import { Row } from '../Row'
import { Selector } from '../Selector'
import { Table } from '../Table'
import { Timeline } from '../Timeline'
import { Title } from '../Title'
import { Toggle } from '../Toggle'
import { View } from '../View'

/**
 * Chinese text can wrap between almost any two characters, so this one tests many lines rather
 * than overflow.
 */
const long = '武汉东湖新技术开发区光谷中心城地下空间综合管廊及配套市政工程第三标段项目经理部'
/**
 * The counterpart to `long`: it has no spaces and ends in a long run of digits, which offers a
 * line no ordinary place to break.
 */
const endless = 'ZL-2026-00318-GTJZ1012-HUBEI-WUHAN-EASTLAKE-0000000000000000001'
/**
 * The index becomes the value: 0 is the long name, 1 the endless code, 2 the empty label and 3 the
 * short one. The widgets below choose by these numbers, so another order here would change which
 * label is drawn as chosen.
 */
const options = [long, endless, '', '短'].map((label, value) => ({ label, value }))
/**
 * The table's columns name the fields `label` and `value`, and the timeline draws `value` as a
 * title, so both names have to stay. The null in the last row reaches all of these widgets.
 */
const rows = [
  { label: long, value: long },
  { label: '编号', value: endless },
  { label: '备注', value: null },
]

/** What every widget makes of texts that are far too long, or empty, and of pictures that don't come. */
export const Extremes = () => (
  <View>
    <Banner type="warning">{endless + long}</Banner>
    <Card style="gap-12">
      <Title>{long}</Title>
      <Button size="xxl">{long}</Button>
      <View style="row wrap gap-8">
        <Button size="md" type="tertiary">
          {long}
        </Button>
        <Button size="md">短</Button>
      </View>
      <View style="row wrap gap-8">
        <Badge color="orange">{long}</Badge>
        <Badge color="green">{endless}</Badge>
        <Badge>{''}</Badge>
        <Badge deletable size="lg" shape="round">
          {long}
        </Badge>
      </View>
    </Card>
    <Card style="gap-16">
      <LabelValueList data={rows} />
      <LabelValueList data={rows} alignment="justify" />
      <Table
        columns={[
          { title: long, render: 'label' },
          { title: '值', render: 'value', align: 'right' },
        ]}
        data={rows}
      />
    </Card>
    <Card style="gap-12">
      <Selector options={options} value={0} />
      <Selector options={options} value={0} appearance="button" columns={2} />
      <Selector disabled options={options} value={0} appearance="button" columns={2} />
      <Selector options={options} value={1} appearance="badge" />
      <Radio.Group options={options} value={1} />
      <CheckBox value>{long}</CheckBox>
      <Toggle label={long} value />
      <Input.Number label={long} value={123456789} />
      <Input value={endless} aria-label="编号" />
    </Card>
    <Card type="rows">
      <CollapseItem title={long} headerStyle="ph-0" />
      <Row label={long} onPress={() => undefined} />
      <Row label={long} onPress={() => undefined}>
        {endless}
      </Row>
    </Card>
    <Card>
      <Timeline data={rows} renderContent={({ item }) => <Title>{item.value}</Title>} />
      <View style="row gap-8">
        <Image source={{ url: '/missing.png' }} style="width-72 height-72" />
        <Image source={null} style="width-72 height-72" />
        <Image source={{}} style="width-72 height-72" sourceSet={[]} />
      </View>
    </Card>
  </View>
)
