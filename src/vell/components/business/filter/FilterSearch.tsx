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
        // With large texts the filters beside it would leave it room for two digits. With usual ones a least width would cut
        // off the filters' labels: phones add it to this box's share of the row.
        isLarge && 'min-width-40%',
        { flex: 2 },
        style,
      )}
      inputStyle="text-14"
    />
  )
}
