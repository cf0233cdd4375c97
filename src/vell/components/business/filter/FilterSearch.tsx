import { css } from '@/kit/css'
import { IconSearch } from '@/kit/icons/IconSearch'
import { Input } from '@/kit/Input'
import type { InputProps } from '@/kit/Input'
import { useLargeTexts } from '@/kit/TextSize'

/** The search box of the filter bar. */
export function FilterSearch({ style, placeholder, ...props }: InputProps) {
  const isLarge = useLargeTexts()
  return (
    <Input
      {...props}
      multiline={false}
      returnKeyType="search"
      placeholder={placeholder}
      aria-label={placeholder ?? '搜索'}
      prepend={<IconSearch width={16} height={16} style={css('text-3 mr-6')} />}
      containerStyle={css(
        'justify-center height-36 rounded-4 bg-fill-2 ph-8',
        // The filters beside it would leave room for two digits. Phones add its share of the row to a least width, which
        // would cut off the filters' usual labels.
        isLarge && 'min-width-40%',
        { flex: 2 },
        style,
      )}
      inputStyle="text-14"
    />
  )
}
