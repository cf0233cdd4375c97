import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { IconAdd } from '@/kit/icons/IconAdd'

/** In the header of a picking screen: makes a new record. */
export const AddButton = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Button type="flat" aria-label={label} hitSlop={10} onPress={onPress}>
    <IconAdd width={24} height={24} style={css('text-1')} />
  </Button>
)
