import { css } from '@/kit/css'
import { Text } from '@/kit/Text'
import type { TextProps } from '@/kit/Text'
import type { ClauseRun } from './clause'

const looks = { figure: css('text-warning text-500'), notice: css('text-500', { color: '#D92500' }) }

/** A paragraph of a contract. */
export const ClauseText = ({ runs, ...props }: TextProps & { runs: readonly ClauseRun[] }) => (
  <Text {...props}>
    {runs.map(({ text, role }, index) => (
      <Text key={index} style={role && looks[role]}>
        {text}
      </Text>
    ))}
  </Text>
)
