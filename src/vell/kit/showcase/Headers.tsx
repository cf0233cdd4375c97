/*
 * Stacks headers in a scrolling area, one for each way of filling them: a title too long for its
 * line, an empty left side, a dark one, a search field in place of the title, and a transparent
 * one over a coloured block.
 */
import { Button } from '../Button'
import { css } from '../css'
import { Header } from '../Header'
import { IconSearch } from '../icons/IconSearch'
import { ScrollArea } from '../ScrollArea'
import { Text } from '../Text'
import { View } from '../View'

/**
 * One element serves two headers, which React allows because elements are never changed. The
 * button holds nothing but an icon, so the label is its name for screen readers.
 */
const search = (
  <Button type="flat" aria-label="搜索" hitSlop={10}>
    <IconSearch width={20} height={20} style={css('text-1')} />
  </Button>
)

export function Headers() {
  return (
    <ScrollArea contentContainerStyle="gap-12">
      <Header title="客户详情" Right={search} />
      <Header title="一个很长很长很长很长很长很长很长很长的标题" Right={<Button type="flat">保存</Button>} />
      <Header title="首页" Left={() => null} />
      <Header title="我的钱包" dark />
      <Header Right={search}>
        <View style="height-32 bg-fill-1 rounded-16 justify-center ph-12">
          <Text style="text-3">搜索客户名称</Text>
        </View>
      </Header>
      <View style="height-120 bg-brand-4">
        <Header mode="transparent" title="盖在内容上" />
      </View>
    </ScrollArea>
  )
}
