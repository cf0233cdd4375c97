/*
 * Shows text in its colours, sizes and nestings, next to banners, grounds, spinners and images.
 * The two lists of class names drive the repeated parts, so a new colour needs only a new word
 * there.
 */
import { Banner } from '../Banner'
import { Card } from '../Card'
import { Image } from '../Image'
import { NameLine } from '../NameLine'
import { Separator } from '../Separator'
import { Spinner } from '../Spinner'
import { Text } from '../Text'
import { View } from '../View'

/**
 * Each word is style, React key and visible label in one, so it may stand here only once.
 */
const levels = ['text-1', 'text-2', 'text-3', 'text-primary', 'text-danger', 'text-warning', 'text-success']
/**
 * These too serve as keys and labels. The text on them sets no colour, which shows how the default
 * one looks on each ground.
 */
const grounds = [
  'bg-fill-1',
  'bg-fill-2',
  'bg-brand-5',
  'bg-danger-6',
  'bg-warning-6',
  'bg-success-6',
  'bg-tip-6',
]

/**
 * The first image asks a local port where normally nothing answers, to show a picture that fails
 * to load. The second has a set of three sources beside its main one. The long name line and the
 * number set larger within a sentence try out how lines are cut and aligned.
 */
export function Texts() {
  return (
    <View>
      <View>
        <Banner type="warning">该客户存在逾期账单，请先完成对账后再提交进场申请</Banner>
        <Banner>资料审核预计需要 1 个工作日</Banner>
        <Banner type="success">提交成功</Banner>
      </View>
      <Card>
        <Text style="text-20 text-500">剪叉式高空作业平台</Text>
        <Text style="text-2 mt-4">
          门店仓库现有 <Text style="text-16 text-500 text-primary">126</Text> 台，其中 18
          台正在维修保养，预计本周内可以出库。
        </Text>
        <Separator style="mv-12" />
        {levels.map((level) => (
          <Text key={level} style={level}>
            {level} 设备编号 ZL-2026-00318
          </Text>
        ))}
        <Text highlightedTexts={['高空', '平台']} style="mt-8">
          搜索结果：高空作业平台
        </Text>
        <NameLine style="mt-8">光谷软件园二期厂房项目土建及钢结构安装工程施工总承包第二标段</NameLine>
      </Card>
      <View style="row wrap gap-8 ph-12 mt-12">
        {grounds.map((ground) => (
          <View key={ground} style={`${ground} rounded-8 pa-12`}>
            <Text style="text-12">{ground}</Text>
          </View>
        ))}
      </View>
      <Card style="row items-center gap-12">
        <Spinner />
        <Spinner width="48" height="48" />
        <Image source="http://127.0.0.1:1/none.png" width={72} height={72} containerStyle="width-72" />
        <Image
          source={{ uri: '/favicon.ico' }}
          sourceSet={[{ uri: 'a' }, { uri: 'b' }, { uri: 'c' }]}
          width={72}
          height={72}
          containerStyle="width-72"
        />
      </Card>
    </View>
  )
}
