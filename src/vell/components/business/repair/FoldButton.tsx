import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { IconChevronDown } from '@/kit/icons/IconChevronDown'
import { IconChevronUp } from '@/kit/icons/IconChevronUp'

type Props = { isOpen: boolean; label: string; onPress: () => void }

export function FoldButton({ isOpen, label, onPress }: Props) {
  const Icon = isOpen ? IconChevronUp : IconChevronDown
  return (
    <Button
      type="flat"
      aria-label={`${isOpen ? '收起' : '展开'}${label}`}
      aria-expanded={isOpen}
      hitSlop={12}
      style="ml-8"
      onPress={onPress}
    >
      <Icon width={16} height={16} style={css('text-3')} />
    </Button>
  )
}
