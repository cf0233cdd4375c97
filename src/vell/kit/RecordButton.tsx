import { Button } from './Button'
import type { ButtonProps } from './Button'
import { useFreshness } from './hooks/useFreshness'
import { useLasting } from './hooks/useLasting'

/**
 * A button in the midst of a record, or of a row, that acts on what stands there: it waits while that is renewed after
 * a change, and loads it when that has failed. Those in a `Footer` do so by themselves.
 */
export function RecordButton(props: ButtonProps) {
  const { freshness, reload } = useFreshness()
  const isRenewing = freshness === 'renewing'
  const isSlow = useLasting(isRenewing, 400)
  if (freshness === 'stale') {
    return (
      <Button {...props} IconLeft={undefined} IconRight={undefined} disabled={false} onPress={reload}>
        重新加载
      </Button>
    )
  }
  return (
    <Button {...props} loading={isSlow || props.loading} onPress={isRenewing ? undefined : props.onPress} />
  )
}
