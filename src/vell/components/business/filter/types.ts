import type { StylePart } from '@/kit/css'
import type { FilterOptions, FilterPath } from '@/kit/hooks/useFilter'

/** What a panel reports: the chosen paths, a text for the button, and the record that the paths lead to. */
export type FilterResult = { data: FilterPath[]; label: string | null; value: object }

/** The options of one filter, the same for all panels. With a greatest height a panel is as high as its rows. */
export type FilterPanelProps = Omit<FilterOptions, 'onChange'> & {
  onChange?: (result: FilterResult) => void
  style?: StylePart
}

/** One filter button and its panel: "region", "grid", or else a list. */
export type FilterConfig = Omit<FilterPanelProps, 'value' | 'onChange'> & {
  name: string
  type?: string
  /** How many stand side by side in a grid. */
  column?: number
}

/** One entry of the bar's values: a panel's result, a criterion's choice or the search text. */
export type FilterValue = { value?: unknown; label?: string | null; data?: unknown }
export type FilterValues = { [key: string]: FilterValue | undefined }
