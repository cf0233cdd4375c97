import type { EventName, EventWith } from '@/services/events'
import { listOf } from '@/services/listOf'
import type { ParamsOf, RouteName } from '@/services/routes'
import { openPicking, screenSettings } from '../fields/usePicking'
import type { PickerProps } from '../fields/usePicking'
import { useAsking } from '../fields/useAsking'

type Answers<Line, Answer> = {
  /** The form of a line answers by this event, then goes back. */
  event: EventWith<Answer>
  /** The lines with the answer in them; nothing when it is refused. */
  merge: (lines: Line[], answer: Answer) => Line[] | undefined
}

/**
 * A field's list whose lines are filled in on screens of their own. It keeps nothing itself: every change reports
 * a new list. The field's further settings travel to those screens.
 */
export function useLines<Line, Answer = Line>(
  { event, merge }: Answers<Line, Answer>,
  props: PickerProps<Line[]>,
) {
  const { value, onChange } = props
  const lines = listOf(value)
  const report = (changed: Line[]) => onChange?.({ value: changed })

  const ask = useAsking<EventName>(event, (answer) => {
    const changed = merge(lines, answer as Answer)
    if (changed) report(changed)
  })

  return {
    lines,
    report,
    /** Adds by a new screen; `reuses` goes back to one that is open already. */
    open<Name extends RouteName>(route: Name, params: Partial<ParamsOf<Name>>, reuses?: boolean) {
      ask()
      return openPicking(route, { ...screenSettings(props), ...params }, reuses)
    },
  }
}

/** Puts a line in the place of the one that it came from, or after all others. */
export function withLine<Line>(lines: Line[], line: Line, isSame: (held: Line) => boolean) {
  const index = lines.findIndex(isSame)
  return index < 0 ? [...lines, line] : lines.map((held, at) => (at === index ? line : held))
}
