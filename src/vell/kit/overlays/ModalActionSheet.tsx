import type { ReactNode } from 'react'
import { ScrollView } from 'react-native'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Node } from '@/kit/Node'
import { Separator } from '@/kit/Separator'
import { View } from '@/kit/View'
import type { SheetAction } from './dialogs'
import { SheetCard } from './SheetCard'

export type ModalActionSheetProps = {
  actions: SheetAction[]
  header?: ReactNode
  cancelText?: string
  onChoose: (action: SheetAction) => void
  onCancel: () => void
}

export function ModalActionSheet(props: ModalActionSheetProps) {
  const { actions, header, cancelText = '取消', onChoose, onCancel } = props
  return (
    <SheetCard>
      {header ? (
        <View style="pa-14 items-center border-bottom-0.5 border-line-1">
          <Node style="text-16 text-500 text-center">{header}</Node>
        </View>
      ) : null}
      <ScrollView keyboardShouldPersistTaps="handled" style={css('flex-auto')} alwaysBounceVertical={false}>
        {actions.map((action, index) => (
          <View key={index}>
            {index > 0 && <Separator />}
            <Button
              type="flat"
              style="pa-14"
              textStyle={css('text-1 text-16 text-400 text-center', action.style)}
              onPress={() => onChoose(action)}
            >
              {action.text}
            </Button>
          </View>
        ))}
      </ScrollView>
      <Separator style="height-8 bg-fill-2" />
      <Button type="flat" style="pa-14" textStyle="text-1 text-16 text-400" onPress={onCancel}>
        {cancelText}
      </Button>
    </SheetCard>
  )
}
