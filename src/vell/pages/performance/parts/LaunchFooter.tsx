import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Radio } from '@/kit/Radio'
import { Text } from '@/kit/Text'

type Props = {
  /** What is chosen, with its number to stand out. */
  text: string
  count: number
  /** Takes all lines along or, when all are taken, leaves all out. */
  all?: { isChecked: boolean; disabled?: boolean; onToggle: () => void }
  action: string
  disabled?: boolean
  /** What a press says while nothing is chosen. */
  onPressDisabled?: () => void
  onPress: () => unknown
}

/** The bar below a launch's machines: how many leave or come, and the way on. */
export const LaunchFooter = ({ text, count, all, action, ...press }: Props) => (
  <Footer style="row items-center">
    {all ? (
      <Radio value={all.isChecked} disabled={all.disabled} label="全选" onChange={all.onToggle} />
    ) : null}
    <Text style="flex-1 text-14" highlightedTexts={[String(count)]} highlightedStyle="text-warning text-500">
      {text}
    </Text>
    <Button size="xl" {...press}>
      {action}
    </Button>
  </Footer>
)
