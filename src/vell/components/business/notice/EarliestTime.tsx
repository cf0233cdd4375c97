import type { ReactNode } from 'react'
import { Button } from '@/kit/Button'
import { IconQuestionCircle } from '@/kit/icons/IconQuestionCircle'
import { Node } from '@/kit/Node'
import { View } from '@/kit/View'

type Props = { prompt: ReactNode; text: string; onPress: () => void }

/** Asks for a time, and says from when on it may be; a press shows the rules behind that. */
export const EarliestTime = ({ prompt, text, onPress }: Props) => (
  <View style="flex-auto row wrap items-center gap-8">
    <Node style="text-14">{prompt}</Node>
    <Button type="flat" hitSlop={12} textStyle="text-12" IconRight={IconQuestionCircle} onPress={onPress}>
      {text}
    </Button>
  </View>
)
