/*
 * Lays out a warning with highlighted passages, a fixed note on forced removal and two buttons. It
 * holds no state; both buttons just call back.
 */
import { Button } from '@/kit/Button'
import { PanelFooter } from '@/kit/PanelFooter'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'

/**
 * highlightedTexts are the passages of text to set off. Pressing continue calls submit alone, so
 * closing afterwards is up to the caller.
 */
type Props = { text: string; highlightedTexts: string[]; close: () => void; submit: () => void }

/** Reminds of the lease's end before machines are sent. */
export const RemarkContent = ({ text, highlightedTexts, close, submit }: Props) => (
  <View style="flex-auto pt-24 gap-16">
    <Text
      style="text-14 text-center ph-24"
      highlightedTexts={highlightedTexts}
      highlightedStyle="text-16 text-warning"
    >
      {text}
    </Text>
    <View style="bg-danger-6 pa-12">
      <Text style="text-13 text-danger text-center">注：到期后未退场，则会强制退场。</Text>
    </View>
    <PanelFooter>
      <Button size="xxl" type="tertiary" onPress={close}>
        取消
      </Button>
      <Button size="xxl" onPress={submit}>
        继续进场
      </Button>
    </PanelFooter>
  </View>
)
