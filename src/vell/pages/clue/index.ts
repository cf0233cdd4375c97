/** Figures list leads too. */
export { ClueCard } from './parts/ClueCard'
