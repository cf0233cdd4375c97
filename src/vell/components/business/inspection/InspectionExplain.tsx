/*
 * Shows fixed instructions in a bottom sheet: first the parts to look at, then the grades of dirt.
 * The owner opens and closes it through a handle that passes both calls on to the sheet's own ref,
 * so no state of visibility is kept here.
 */
import { useImperativeHandle, useRef } from 'react'
import type { Ref } from 'react'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'

export type InspectionExplainHandle = { show: () => void; hide: () => void }

/**
 * The titles also serve as React keys, so each must be different.
 */
const parts = [
  ['基本功能', '操作设备的行走、升降功能，运行无故障为正常，否则为异常。'],
  ['篮筐/护栏', '无变形、无断裂、无缺失为正常，否则为变形。'],
  ['轮胎', '分为正常、磨损、开裂三种情况。'],
] as const

/**
 * Each row holds the label, its colour class and the text. The label is the React key as well, and
 * has to fit the fixed width of its column.
 */
const grades = [
  ['清洁：', 'text-green', '设备表面无污渍覆盖。'],
  ['1级：', 'text-tip', '篮筐、臂架或底盘有水溶性污渍，且不超过两处。'],
  ['2级：', 'text-warning', '篮筐、臂架或底盘有超过两处水溶性污渍，或平台、臂架、底盘有一处难溶性污渍。'],
  ['3级：', 'text-negative', '平台、臂架或底盘有两处及以上难溶性污渍。'],
] as const

const Heading = ({ children }: { children: string }) => (
  <Text role="heading" style="text-16 text-600">
    {children}
  </Text>
)

/** What to look at when a machine is inspected. */
export function InspectionExplain({ ref }: { ref?: Ref<InspectionExplainHandle> }) {
  // The sheet's full handle stays private; callers get only `show` and `hide`. Both do nothing
  // while the sheet is not mounted.
  const sheet = useRef<ModalHandle>(null)
  useImperativeHandle(ref, () => ({
    show: () => sheet.current?.show(),
    hide: () => sheet.current?.hide(),
  }))
  return (
    <ModalBottom ref={sheet} title="验机说明">
      <ScrollArea contentContainerStyle="pa-16 gap-16">
        {parts.map(([title, text]) => (
          <View key={title} style="gap-4">
            <Heading>{title}</Heading>
            <Text style="text-14 text-2">{text}</Text>
          </View>
        ))}
        <View style="gap-8">
          <Heading>污损等级</Heading>
          {grades.map(([grade, color, text]) => (
            <View key={grade} style="row">
              <Text style={`width-48 text-14 text-600 ${color}`}>{grade}</Text>
              <Text style="flex-1 text-14 text-2">{text}</Text>
            </View>
          ))}
        </View>
      </ScrollArea>
    </ModalBottom>
  )
}
