import { Path } from '@/kit/svg'
import { solvedIcon } from './parts/solvedIcon'

/** Solved at the site. */
export const IconRepairSolvedSiteFilled = solvedIcon((light) => (
  <Path
    d="M33.2 20.9c0 5.74-6.37 11.72-8.5 13.57a1.15 1.15 0 0 1-1.4 0c-2.13-1.85-8.5-7.83-8.5-13.57a9.2 9.2 0 0 1 18.4 0zM25.8 17.08a.7.7 0 0 0 0 .96l1.08 1.08a.7.7 0 0 0 .96 0l2.1-2.1c.23-.23.6-.16.68.14a4.08 4.08 0 0 1-5.62 4.8l-5.38 5.38a1.44 1.44 0 0 1-2.04-2.04l5.38-5.38a4.08 4.08 0 0 1 4.8-5.62c.3.09.37.45.15.67z"
    fillRule="evenodd"
    fill={light}
  />
))
