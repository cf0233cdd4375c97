/*
 * A search row: a sign, a text input and a scan button. Typing reaches the caller's `onChange`
 * through the debounce, while the scan button calls `onScan` at once.
 */
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { useDebounce } from '@/kit/hooks/useDebounce'
import { IconScanColorful } from '@/kit/icons/IconScanColorful'
import { IconSearch } from '@/kit/icons/IconSearch'
import { Input, type InputChange, type InputProps } from '@/kit/Input'
import { View } from '@/kit/View'

/**
 * Without `value` the input keeps its own text. One fed back from the delayed `onChange` would
 * trail behind the typing.
 */
type Props = Omit<InputProps, 'value'> & { onScan: () => void }

/** Finds a machine by the end of its number or by its QR code. Debounced: tells what was typed after a pause. */
export function SearchInput({ onChange, onScan, style, ...props }: Props) {
  const debounce = useDebounce(500)
  const changeLater = (change: InputChange) => debounce(() => onChange?.(change))

  // Callers may replace the placeholder, the label and whatever else stands before the spread, but
  // not what follows it.
  return (
    <View style={css('row items-center flex-1 height-36 rounded-4 bg-fill-2 ph-8', style)}>
      <IconSearch width={18} height={18} style={css('text-3')} />
      <Input
        multiline={false}
        clearable={false}
        placeholder="输入自编号/出厂编号后几位搜索"
        aria-label="自编号或出厂编号"
        {...props}
        onChange={changeLater}
        containerStyle={css('flex-1 ph-8 bg-transparent', { outlineWidth: 0 })}
        inputStyle="text-14"
      />
      <Button type="flat" aria-label="扫码" hitSlop={8} onPress={onScan}>
        <IconScanColorful width={20} height={20} />
      </Button>
    </View>
  )
}
