/*
 * Shows a floating panel on a grey page; its start height of 200 has to lie within the limits, 120
 * to 480.
 */
import { FloatingPanel } from '../FloatingPanel'
import { Text } from '../Text'
import { View } from '../View'

export function Panels() {
  return (
    <View style="flex-1 bg-fill-2">
      <FloatingPanel defaultHeight={200} minHeight={120} maxHeight={480}>
        <View style="ph-16 gap-8">
          <Text style="text-16 text-500">虹桥国际展汇项目工地</Text>
          <Text style="text-2">上海市闵行区申虹路 1188 号</Text>
        </View>
      </FloatingPanel>
    </View>
  )
}
