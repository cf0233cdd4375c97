import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { IconAddCircle } from '@/kit/icons/IconAddCircle'

/** In the header of a list: makes a new record. */
export const AddButton = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Button type="flat" aria-label={label} hitSlop={10} onPress={onPress}>
    <IconAddCircle width={24} height={24} style={css('text-1')} />
  </Button>
)
