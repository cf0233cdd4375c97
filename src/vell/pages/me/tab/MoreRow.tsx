import { Chevron } from '@/kit/Chevron'
import { Skeleton } from '@/kit/Skeleton'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'

type Props = {
  /** It is not known yet whether there is a record. */
  isWaiting: boolean
  onPress: () => unknown
  children: string
}

/** What a card shows in place of a record: the way to the whole list. */
export const MoreRow = ({ isWaiting, onPress, children }: Props) =>
  isWaiting ? (
    <Skeleton style="height-66 rounded-8" />
  ) : (
    <Tile onPress={onPress} style="row items-center justify-center gap-8 pv-0 height-66">
      <Text style="text-14 text-primary">{children}</Text>
      <Chevron style="text-primary" />
    </Tile>
  )
