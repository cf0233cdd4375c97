import { FilterGrid } from './FilterGrid'
import { FilterList } from './FilterList'
import { FilterRegion } from './FilterRegion'

/** The panels that the filter bar opens, for sheets and screens of their own. */
export const Filter = { List: FilterList, Grid: FilterGrid, Region: FilterRegion }
