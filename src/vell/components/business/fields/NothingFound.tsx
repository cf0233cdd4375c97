import { Button } from '@/kit/Button'
import { Chevron } from '@/kit/Chevron'
import { Empty } from '@/kit/Empty'
import { Text } from '@/kit/Text'

type Props = { title: string; addText?: string; onAdd?: () => void }

/** A search without a hit, and the way to a new record where there is one. */
export const NothingFound = ({ title, addText, onAdd }: Props) => (
  <Empty>
    <Text style="text-2 text-center">{title}</Text>
    <Text style="text-2 text-center">请确认后重新输入</Text>
    {onAdd ? (
      <Button type="flat" hitSlop={12} style="mt-16" onPress={onAdd}>
        <Text style="text-14 text-primary">{addText}</Text>
        <Chevron style="text-primary ml-4" />
      </Button>
    ) : null}
  </Empty>
)
