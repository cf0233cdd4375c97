import type { StylePart } from '@/kit/css'
import type { FilterOptions, FilterPath } from '@/kit/hooks/useFilter'
import type { Source } from '@/kit/ListStatus'
import type { SelectorProps } from '@/kit/Selector'
import type { AreaNode } from '@/services/apis/types'
import type { Region } from './regionOf'

/** What a panel reports: the chosen paths, a text for the button, and the record that the paths lead to. */
type FilterResult = { data: FilterPath[]; label: string | null; value: object }

/** The options of one filter, the same for all panels. With a greatest height a panel is as high as its rows. */
export type FilterPanelProps = Omit<FilterOptions, 'onChange'> & {
  onChange?: (result: FilterResult) => void
  style?: StylePart
}

/** One filter button and its panel: a list unless told. */
export type FilterConfig = Omit<FilterPanelProps, 'value' | 'onChange'> & {
  name: string
  /** What brings the options: the panel waits for it, or offers another try. */
  source?: Source
  type?: 'region' | 'grid'
  /** How many stand side by side in a grid. */
  column?: number
}
export type FilterConfigs = { [key: string]: FilterConfig }

/** A group of further criteria: its title and the selector's properties. */
export type CriterionConfig = Omit<SelectorProps<object>, 'value' | 'onChange' | 'ref'> & {
  name?: string | null
}
export type CriteriaConfigs = { [key: string]: CriterionConfig }

/** Refuses settings that no such config has: a type parameter alone would let them through. */
export type Known<Configs, Config> = {
  [Key in keyof Configs]: Record<Exclude<keyof Configs[Key], keyof Config>, never>
}

/** One entry of any bar's values. */
export type FilterValue = { value?: unknown; label?: string | null; data?: unknown }
export type FilterValues = { [key: string]: FilterValue | undefined }

/** The paths that lead to the chosen rows. A screen may also start with a bare `value`. */
export type Choice<Row extends object, Value = unknown> = {
  data?: Row[][]
  label?: string | null
  value?: Value
}

type RowIn<Config> = Config extends { options?: readonly (infer Row extends object)[] | null } ? Row : object

type Choices<Filters, Criteria> = {
  [Key in keyof Filters]?: Filters[Key] extends { type: 'region' }
    ? Choice<AreaNode, Region>
    : Choice<RowIn<NonNullable<Filters[Key]>>>
} & { [Key in keyof Criteria]?: { value?: unknown; label?: string; data?: RowIn<Criteria[Key]> } }

/**
 * What a bar with these filters and further criteria reports, and can start with: each choice under its key, and the
 * search text. Where the server names the filters, any key is possible.
 */
export type ValuesOf<Filters, Criteria = unknown> = (string extends keyof Filters | keyof Criteria
  ? FilterValues
  : Choices<Filters, Criteria>) & { keyword?: { value: string } }
