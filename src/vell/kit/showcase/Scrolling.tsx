/*
 * Shows a scroll area with three sections and a locator for each. One ref per section goes both to
 * its view and to its locator, which ties the label to the place. The button in the last section
 * scrolls back to the second one through the area's own handle.
 */
import { useRef } from 'react'
import { Button } from '../Button'
import { Card } from '../Card'
import { ScrollArea } from '../ScrollArea'
import type { ScrollAreaHandle } from '../ScrollArea'
import { Title } from '../Title'
import { View } from '../View'
import type { ViewHandle } from '../View'

export function Scrolling() {
  const area = useRef<ScrollAreaHandle>(null)
  // The refs are null until the views are mounted, so `project.current` is read at the press, not
  // while rendering.
  const [order, project, bill] = [
    useRef<ViewHandle>(null),
    useRef<ViewHandle>(null),
    useRef<ViewHandle>(null),
  ]
  return (
    <ScrollArea
      ref={area}
      locators={[
        { label: '订单', ref: order },
        { label: '项目', ref: project, offset: -12 },
        { label: '账单', ref: bill, offset: -12 },
      ]}
    >
      <View ref={order}>
        <Card style="height-400">
          <Title>订单</Title>
        </Card>
      </View>
      <View ref={project}>
        <Card style="height-400">
          <Title>项目</Title>
        </Card>
      </View>
      <View ref={bill}>
        <Card style="height-800 justify-between">
          <Title>账单</Title>
          <Button onPress={() => area.current?.scrollIntoView(project.current)}>看项目</Button>
        </Card>
      </View>
    </ScrollArea>
  )
}
