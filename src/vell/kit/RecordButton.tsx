import { Button } from './Button'
import type { ButtonProps } from './Button'
import { useFreshness } from './hooks/useFreshness'
import { useLasting } from './hooks/useLasting'

/**
 * A button that sends something about the record in sight, or hands it on to a form: it waits while that is renewed after
 * a change, and loads it when that has failed. What only leads on, adds, closes or sends a form is a plain `Button`.
 */
export function RecordButton(props: ButtonProps) {
  const { freshness, reload } = useFreshness()
  const isRenewing = freshness === 'renewing'
  const isSlow = useLasting(isRenewing, 400)
  if (freshness === 'stale') {
    return (
      <Button
        {...props}
        IconLeft={undefined}
        IconRight={undefined}
        loading={false}
        disabled={false}
        onPress={reload}
      >
        重新加载
      </Button>
    )
  }
  return (
    <Button {...props} loading={isSlow || props.loading} onPress={isRenewing ? undefined : props.onPress} />
  )
}
