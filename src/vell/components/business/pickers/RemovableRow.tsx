import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { IconDelete } from '@/kit/icons/IconDelete'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { IconComponent } from '@/services/overlays'

type Props = { text?: string | null; disabled?: boolean; Icon?: IconComponent; onRemove?: () => void }

/** One of several picked records, with the button that takes it out. */
export const RemovableRow = ({ text, disabled, Icon = IconDelete, onRemove }: Props) => (
  <View style="row items-center min-height-24">
    <Text style={css('flex-1 text-16', disabled && 'text-2')}>{text || '-'}</Text>
    {onRemove ? (
      <Button
        type="flat"
        aria-label={`移除${text ?? ''}`}
        hitSlop={{ top: 12, bottom: 12, left: 50, right: 12 }}
        style="ml-8"
        onPress={onRemove}
      >
        <Icon width={20} height={20} style={css('text-3')} />
      </Button>
    ) : null}
  </View>
)
