/*
 * Lays out the kit's widgets for showing things, as cards one below the other, from fixed sample
 * data. Nothing here holds state: what opens or closes does so by the widgets' own doing. The
 * handlers given to rows and to one tile return undefined, so a press there has no effect on this
 * screen. The small tables at the top feed the badges and the timeline, and the rest is written in
 * place.
 */
import { Badge } from '../Badge'
import { Card } from '../Card'
import { CollapseItem } from '../CollapseItem'
import { Empty } from '../Empty'
import { Expander } from '../Expander'
import { Figure } from '../Figure'
import { IconPhone } from '../icons/IconPhone'
import { PowerfulText } from '../PowerfulText'
import { Row } from '../Row'
import { Separator } from '../Separator'
import { SkeletonCards } from '../Skeleton'
import { Text } from '../Text'
import { Tile } from '../Tile'
import { Timeline } from '../Timeline'
import { Toggle } from '../Toggle'
import { View } from '../View'

/**
 * Crossed with `types` below: 4 rows of 9 badges, 36 in all. A colour added here lengthens all
 * four rows, and it must be a new one, since it is also the badge's key within its row.
 */
const colors = ['grey', 'blue', 'green', 'orange', 'pink', 'purple', 'red', 'yellow', 'black']
/**
 * `as const` keeps the four names as literal types. Without it, `type` would widen to string in
 * the loop that hands it to Badge.
 */
const types = ['basic', 'hollow', 'pure', 'reverse'] as const
/**
 * The timeline's `renderContent` reads `title` and `time` from these. The times are ready-made
 * texts that are shown as they stand, so a new step has to be written in the same form and put in
 * its place by hand.
 */
const steps = [
  { title: '提交进场申请', time: '2026-12-18 09:30' },
  { title: '仓库已安排设备', time: '2026-12-19 14:05' },
  { title: '设备运输中', time: '2026-12-20 08:12' },
]

/**
 * Three figures stand side by side, one for each phase, and a value is passed for 'idle' alone;
 * 'loading' and 'failed' get undefined, as when no number has come yet. The text for PowerfulText
 * is a quoted string inside braces because it holds braces of its own: written as bare JSX text,
 * {30天} would be read as an expression.
 */
export function Displays() {
  return (
    <View>
      <Card style="gap-8">
        {types.map((type) => (
          <View key={type} style="row wrap gap-6">
            {colors.map((color) => (
              <Badge key={color} color={color} type={type}>
                待审核
              </Badge>
            ))}
          </View>
        ))}
        <View style="row items-center gap-12">
          <Badge size="xs">外协</Badge>
          <Badge size="sm" color="orange">
            需要索赔
          </Badge>
          <Badge size="lg" color="purple" shape="round" deletable>
            上海市
          </Badge>
          <Badge size="lg" color="green" shape="bubble">
            新客户
          </Badge>
          <View style="width-32 height-32 bg-fill-2 rounded-8">
            <Badge floating shape="round" color="red" type="reverse" textStyle="text-center min-width-10">
              8
            </Badge>
          </View>
        </View>
      </Card>
      <Card type="rows">
        <Row label="工程" onPress={() => undefined}>
          光谷广场二期
        </Row>
        <Row Icon={IconPhone} label="联系客户" onPress={() => undefined} />
        <Row label="语音播报">
          <Toggle value />
        </Row>
        <CollapseItem title="费用明细" defaultValue headerStyle="ph-0">
          <Text style="pb-12 text-2">运费 800 元，保险 120 元</Text>
        </CollapseItem>
      </Card>
      <Card style="row gap-8">
        {(['loading', 'failed', 'idle'] as const).map((phase) => (
          <Tile key={phase} style="flex-1">
            <Text style="text-12 text-2">待收款</Text>
            <Figure
              value={phase === 'idle' ? 12860.5 : undefined}
              phase={phase}
              unit="元"
              style="text-18 text-600"
            />
          </Tile>
        ))}
      </Card>
      <Card>
        <Tile onPress={() => undefined}>
          <Text>一按就打开的记录</Text>
        </Tile>
      </Card>
      <SkeletonCards count={1} />
      <Card>
        <Text>已选 3 台设备</Text>
        <Expander dense openText="查看全部" style="mt-8">
          <Text>剪叉式 10 米，剪叉式 12 米，曲臂式 16 米</Text>
        </Expander>
      </Card>
      <Card>
        <Timeline
          data={steps}
          renderContent={({ item }) => (
            <>
              <Text style="text-500">{item.title}</Text>
              <Text style="text-3 text-12 mt-2">{item.time}</Text>
            </>
          )}
        />
        <Separator style="mv-12" />
        <PowerfulText>{'限{上海市}线索可用，有效期{30天}'}</PowerfulText>
      </Card>
      <Card>
        <Empty />
        <Empty type="network">网络异常，请检查网络后重试</Empty>
        <Empty type="error">页面出错了</Empty>
      </Card>
    </View>
  )
}
