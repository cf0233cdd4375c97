import { context } from '@/services/context'
import type { EventName, EventWith } from '@/services/events'
import { openTarget } from '@/services/openTarget'
import type { RouteName } from '@/services/routes'
import { useAsking } from './useAsking'

/** What a picker field hands to its form. */
export type Picked<Value> = { value?: Value | null; label?: unknown; data?: unknown }

export type PickerProps<Value> = {
  value?: Value | null
  onChange?: (change: Picked<Value>) => void
  placeholder?: string
  disabled?: boolean
  'aria-label'?: string
}

export type Picking<Value, Answer = Value> = {
  route: RouteName
  /** Goes back to a picking screen of that name that is open already. */
  reuses?: boolean
  /** The picking screen answers by this app event, then goes back. */
  event: EventWith<Answer>
  /** What to report; nothing leaves the value as it is. The answer itself unless told. */
  take?: (answer: Answer, value: Value | null | undefined) => Picked<Value> | undefined
  /** Laid over the settings. */
  params?: (value: Value | null | undefined) => object
  /** Opens also in a disabled form. */
  neverDisabled?: boolean
}

/** The settings of a field that travel to its screen as params: all that are not the form's or the field's own. */
export function screenSettings<Value>(props: PickerProps<Value>) {
  const { value, onChange, placeholder, disabled, 'aria-label': label, ...settings } = props
  const { ref, onBlur, ...others } = settings as { ref?: unknown; onBlur?: unknown }
  return others
}

/**
 * Opens a picking screen by its route and takes the answer back by its event; leaving the screen by "back" answers
 * nothing.
 */
export function usePicking<Value, Answer = Value>(
  picking: Picking<Value, Answer>,
  props: PickerProps<Value>,
) {
  const { route, reuses, event, take, params, neverDisabled } = picking
  const { value, onChange, disabled } = props

  const ask = useAsking<EventName>(event, (answer) => {
    const change = take ? take(answer as Answer, value) : { value: answer as Value }
    if (change) onChange?.(change)
  })

  return async function open(more?: object) {
    if (disabled && !neverDisabled) return
    ask()
    await openPicking(route, { ...screenSettings(props), ...params?.(value), ...more }, reuses)
  }
}

/** Opens a picking screen, or with `reuses` goes back to one that is open already. */
export async function openPicking(route: RouteName, params: object, reuses = false) {
  const { navigation } = await context()
  // A second tap on the field must not open its screen twice, be it the standard one or its "@excavator" twin.
  const top = navigation.getState()?.routes.at(-1)?.name
  if (top?.split('@')[0] === route.split('@')[0]) return
  await openTarget({ pageName: route }, { way: reuses ? 'navigate' : 'push', params })
}
