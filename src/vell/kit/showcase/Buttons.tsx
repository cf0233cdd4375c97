/*
 * Draws the button in its types, states and sizes, with one counter as proof that a press arrived.
 * The enabled buttons share `press`, which raises the count in the first line of the top card. The
 * disabled and loading ones don't get it, so the count stays as it is when they are pressed.
 */
import { useState } from 'react'
import { Toast } from '@/services/overlays'
import { Button } from '../Button'
import type { ButtonSize } from '../Button'
import type { ButtonType } from '../buttonTypes'
import { Card } from '../Card'
import { Text } from '../Text'
import { View } from '../View'

/**
 * Each entry makes one row of three buttons: enabled, disabled and loading. It is the row's key as
 * well, so no entry may stand here twice.
 */
const types: ButtonType[] = ['primary', 'secondary', 'tertiary', 'fourth', 'danger-2', 'flat']
/**
 * 'xxl' is left out here because the last card draws it, once alone and twice as a pair sharing a
 * row.
 */
const sizes: ButtonSize[] = ['xs', 'sm', 'md', 'lg', 'xl']

export function Buttons() {
  const [count, setCount] = useState(0)
  const press = () => setCount(count + 1)
  return (
    <View>
      <Card style="gap-12">
        <Text style="text-16 text-500">已点击 {count} 次</Text>
        {types.map((type) => (
          <View key={type} style="row items-center gap-8">
            <Button type={type} onPress={press}>
              提交申请
            </Button>
            <Button type={type} disabled onPressDisabled={() => Toast.show('请先输入出厂编号')}>
              不可用
            </Button>
            <Button type={type} loading>
              提交中
            </Button>
          </View>
        ))}
      </Card>
      <Card style="row wrap items-center gap-8">
        {sizes.map((size) => (
          <Button key={size} size={size} type="secondary" onPress={press}>
            {size} 按钮
          </Button>
        ))}
      </Card>
      <Card style="gap-12">
        <Button size="xxl" onPress={press}>
          登录
        </Button>
        <View style="row gap-12">
          <Button size="xxl" type="tertiary" onPress={press}>
            取消
          </Button>
          <Button size="xxl" onPress={press}>
            确认并提交
          </Button>
        </View>
      </Card>
    </View>
  )
}
