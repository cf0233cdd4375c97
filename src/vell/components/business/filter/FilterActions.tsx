import { Button } from '@/kit/Button'
import { View } from '@/kit/View'

type Props = { confirmText: string; onReset: () => void; onConfirm: () => void }

/** The buttons under a panel whose choices count only once they are confirmed. */
export function FilterActions({ confirmText, onReset, onConfirm }: Props) {
  return (
    <View style="row gap-12 ph-12 pv-8 border-top-0.5 border-line-1">
      <Button size="xxl" type="tertiary" onPress={onReset}>
        重置
      </Button>
      <Button size="xxl" onPress={onConfirm}>
        {confirmText}
      </Button>
    </View>
  )
}
