import { FilterBar } from '../filter/FilterBar'

/** The search of a picking screen; it tells each key. */
export const SearchBar = ({
  placeholder,
  autoFocus,
  onSearch,
}: {
  placeholder: string
  autoFocus?: boolean
  onSearch: (text: string) => void
}) => (
  <FilterBar
    searchable
    placeholder={placeholder}
    autoFocus={autoFocus}
    onChange={({ keyword }) => onSearch(String(keyword?.value ?? ''))}
  />
)
