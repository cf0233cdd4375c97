import { Button } from '@/kit/Button'
import { IconQuestionCircle } from '@/kit/icons/IconQuestionCircle'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'

type Props = { prompt: string; text: string; onPress: () => void }

/** Asks for a time, and says from when on it may be; a press shows the rules behind that. */
export const EarliestTime = ({ prompt, text, onPress }: Props) => (
  <View style="row wrap items-center gap-8">
    <Text style="text-14">{prompt}</Text>
    <Button type="flat" hitSlop={12} textStyle="text-12" IconRight={IconQuestionCircle} onPress={onPress}>
      {text}
    </Button>
  </View>
)
