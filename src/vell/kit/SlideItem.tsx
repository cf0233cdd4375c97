import { useState } from 'react'
import { Animated } from 'react-native'
import { listOf } from '@/services/listOf'
import { Button } from './Button'
import type { ButtonProps } from './Button'
import { css, unit } from './css'
import type { StylePart } from './css'
import { glide } from './motion/glide'
import { noteChange } from './touch/strayPress'
import { dragsSideways, tapSlack } from './touch/touchStyles'
import { useDrag } from './touch/useDrag'
import { Text } from './Text'
import { View } from './View'

export type SlideAction = {
  name: string
  style?: StylePart
  onPress?: () => void
  /** The actions that replace all others once this one was pressed, as a second step: "确认" after "移除". */
  children?: readonly SlideAction[] | null
}

export type SlideItemProps = ButtonProps & {
  /** False entries are left out. */
  actions?: readonly (SlideAction | false | null | undefined)[] | null
}

const actionWidth = 72

/** A row whose content slides aside and shows its actions. */
export function SlideItem({ actions, children, type = 'flat', itemStyle, ...props }: SlideItemProps) {
  const [offset] = useState(() => new Animated.Value(0))
  const [isOpen, setIsOpen] = useState(false)
  // The actions are drawn only while they can be seen: else the keyboard and screen readers would find them behind the row.
  const [isUncovered, setIsUncovered] = useState(false)
  const [asked, setAsked] = useState<readonly SlideAction[]>()
  const all = listOf(actions).filter((action) => action !== false)
  const shown = asked ?? all
  const units = actionWidth * all.length
  const width = unit(actionWidth) * all.length

  const settle = (opens: boolean) => {
    setIsOpen(opens)
    glide(offset, opens ? -width : 0).start(({ finished }) => {
      if (!finished) return
      setIsUncovered(opens)
      if (!opens) setAsked(undefined)
    })
  }

  const rest = isOpen ? -width : 0
  const panHandlers = useDrag({
    starts: ({ dx, dy }) => width > 0 && Math.abs(dx) > tapSlack && Math.abs(dx) > 2 * Math.abs(dy),
    onStart: () => setIsUncovered(true),
    onMove: ({ dx }) => offset.setValue(Math.min(0, Math.max(-width, rest + dx))),
    onEnd: (gesture) => {
      if (!gesture) return settle(isOpen)
      const { dx, vx } = gesture
      settle(Math.abs(vx) > 0.3 ? vx < 0 : rest + dx < -width / 2)
    },
  })

  const run = (action: SlideAction) => {
    if (action.children?.length) {
      noteChange() // the second step comes under the finger
      setAsked(action.children)
      settle(true)
      return
    }
    settle(false)
    action.onPress?.()
  }

  return (
    <View {...panHandlers} style={css('overflow-hidden', dragsSideways, itemStyle)}>
      <Animated.View style={[css('row items-stretch'), { transform: [{ translateX: offset }] }]}>
        <View style="full-width flex-none">
          <Button
            type={type}
            {...props}
            onPress={isOpen ? () => settle(false) : props.onPress}
            // Screen readers offer only the actions of the element that they are on: the row's button, never a box around it.
            accessibilityActions={shown.map(({ name }) => ({ name, label: name }))}
            onAccessibilityAction={({ nativeEvent }) => {
              const action = shown.find(({ name }) => name === nativeEvent.actionName)
              if (action) run(action)
            }}
          >
            {children}
          </Button>
        </View>
        {(isUncovered ? shown : []).map((action) => (
          <Button
            key={action.name}
            type="flat"
            style={css(`flex-none width-${units / shown.length} bg-danger`, action.style)}
            onPress={() => run(action)}
          >
            <Text style="ph-4 text-14 text-white text-center">{action.name}</Text>
          </Button>
        ))}
      </Animated.View>
    </View>
  )
}
