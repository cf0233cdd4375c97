import { css } from '@/kit/css'
import { RemoveButton } from '@/kit/RemoveButton'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { IconComponent } from '@/services/overlays'

type Props = { text?: string | null; disabled?: boolean; Icon?: IconComponent; onRemove?: () => void }

/** One of several picked records, with the button that takes it out. */
export const RemovableRow = ({ text, disabled, Icon, onRemove }: Props) => (
  <View style="row items-center min-height-24">
    <Text style={css('flex-1 text-16', disabled && 'text-2')}>{text || '-'}</Text>
    {onRemove ? (
      <RemoveButton
        label={`移除${text ?? ''}`}
        Icon={Icon}
        hitSlop={{ top: 12, bottom: 12, left: 50, right: 12 }}
        onPress={onRemove}
      />
    ) : null}
  </View>
)
