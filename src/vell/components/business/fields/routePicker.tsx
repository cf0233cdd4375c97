import type { ComponentType } from 'react'
import { css } from '@/kit/css'
import { View } from '@/kit/View'
import type { Id } from '@/services/apis/types'
import { PickerField } from './PickerField'
import { usePicking } from './usePicking'
import type { PickerProps, Picking } from './usePicking'
import { useRecordOf } from './useRecordOf'
import type { Known, SavedEvent } from './useRecordOf'

export type RoutePickerKind<Value, Answer, Shown> = Picking<Value, Answer> & {
  text: (shown: Shown) => string | null | undefined
  /** Offers a button that empties the field. */
  clearable?: boolean
  /** What stands under the line once something is picked. */
  Details?: ComponentType<{ record: Shown; onPress: () => void }>
} & (Value extends Id
    ? {
        /** Finds the record to show for a value that is only its id. */
        load: (query: { id: Id }) => Promise<Shown | null>
        /** Told with {id} when a record was saved elsewhere. */
        savedEvent?: SavedEvent
      }
    : { load?: undefined; savedEvent?: undefined })

/**
 * Makes a field that picks on a screen of its own:
 *
 *     const PickerCity = routePicker<CityRecord>({
 *       route: '/region/city-picker', event: 'change:city', text: ({ name }) => name,
 *     })
 *
 * `Settings` are those that the picking screen reads from its params.
 */
export function routePicker<Value, Answer = Value, Shown = Value, Settings = object>(
  kind: RoutePickerKind<Value, Answer, Shown>,
) {
  const { text, Details, load, savedEvent } = kind

  type Props = PickerProps<Value> &
    Settings & {
      /** What `load` would find for the value that the form opens with. */
      record?: Known<Shown>
    }

  return function RoutePicker({ record, ...others }: Props) {
    const props = others as unknown as PickerProps<Value> & Settings
    const { value, placeholder, disabled, 'aria-label': label, onChange } = props
    const [loaded, show, stand] = useRecordOf(load && (value as Id), load, savedEvent, record)
    const open = usePicking(kind, {
      ...props,
      onChange(change) {
        // The picking screen's own record stands in until the loaded one is there.
        if (load) show(change.value as Id, change.data as Shown)
        onChange?.(change)
      },
    })
    const shown = load ? loaded : (value as unknown as Shown | null | undefined)
    // Keeps the place of a record that still loads, or it would push down what stands below.
    const detailed = shown ?? (stand ? ({} as Shown) : undefined)
    return (
      <>
        <PickerField
          text={shown && text(shown)}
          placeholder={stand ?? placeholder}
          disabled={disabled && !kind.neverDisabled}
          aria-label={label}
          onPress={open}
          onClear={kind.clearable && !disabled && value ? () => onChange?.({ value: null }) : undefined}
        />
        {detailed && Details ? (
          // Else the opacity turns it into a native view and back, and Android may go blank (react-native 58265).
          <View collapsable={false} aria-hidden={!shown} style={css(!shown && 'opacity-0')}>
            <Details record={detailed} onPress={open} />
          </View>
        ) : null}
      </>
    )
  }
}
