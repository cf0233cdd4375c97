import { IconChevronRight } from '@/kit/icons/IconChevronRight'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'

/** What a card shows in place of a record: the way to the whole list. */
export const MoreRow = ({ onPress, children }: { onPress: () => unknown; children: string }) => (
  <Touchable
    throttleTime={300}
    onPress={onPress}
    style="row items-center justify-center bg-fill-1 rounded-8 height-48"
  >
    <Text style="text-14 text-2">{children}</Text>
    <IconChevronRight width={16} height={16} style="text-3" />
  </Touchable>
)
