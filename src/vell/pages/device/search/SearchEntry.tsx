import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { IconScanColorful } from '@/kit/icons/IconScanColorful'
import { IconSearch } from '@/kit/icons/IconSearch'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'

type Props = { placeholder: string; onSearch: () => void; onScan?: () => void }

/** Looks like a search box and opens the screen that has one. */
export const SearchEntry = ({ placeholder, onSearch, onScan }: Props) => (
  <View style="flex-1 row items-center height-36 rounded-4 bg-fill-2 ph-8">
    <Touchable
      aria-label={placeholder}
      throttleTime={500}
      style="flex-1 row items-center gap-8 height-36"
      onPress={onSearch}
    >
      <IconSearch width={18} height={18} style={css('text-3')} />
      <Text numberOfLines={1} style="flex-1 text-14 text-3">
        {placeholder}
      </Text>
    </Touchable>
    {onScan ? (
      <Button type="flat" aria-label="扫码" hitSlop={8} throttleTime={500} onPress={onScan}>
        <IconScanColorful width={20} height={20} />
      </Button>
    ) : null}
  </View>
)
