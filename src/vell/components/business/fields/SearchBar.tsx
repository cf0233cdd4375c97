import { FilterBar } from '../filter/FilterBar'

/** The search of a picking screen; it tells each key. */
export const SearchBar = ({
  placeholder,
  onSearch,
}: {
  placeholder: string
  onSearch: (text: string) => void
}) => (
  <FilterBar
    searchable
    placeholder={placeholder}
    onChange={({ keyword }) => onSearch(String(keyword?.value ?? ''))}
  />
)
