import { Path } from '@/kit/svg'
import { pen } from './parts/lineIcon'
import { solvedIcon } from './parts/solvedIcon'

/** Solved over the phone. */
export const IconRepairSolvedPhoneFilled = solvedIcon((light) => (
  <>
    <Path
      d="M25.52 29.9a1.05 1.05 0 0 0 1.28-.32l.37-.49a2.1 2.1 0 0 1 1.68-.84H32a2.1 2.1 0 0 1 2.1 2.1v3.15a2.1 2.1 0 0 1-2.1 2.1 18.9 18.9 0 0 1-18.9-18.9 2.1 2.1 0 0 1 2.1-2.1h3.15a2.1 2.1 0 0 1 2.1 2.1v3.15a2.1 2.1 0 0 1-.84 1.68l-.5.37a1.05 1.05 0 0 0-.3 1.3 14.7 14.7 0 0 0 6.71 6.7"
      fill={light}
    />
    <Path
      d="M24.65 14.6a9.45 9.45 0 0 1 9.45 9.45m-9.45-5.25a5.25 5.25 0 0 1 5.25 5.25"
      {...pen}
      stroke={light}
      strokeWidth={2.2}
    />
  </>
))
