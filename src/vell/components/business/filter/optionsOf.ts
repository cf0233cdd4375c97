import type { Phase } from '@/kit/parts/ListStatus'
import { listOf } from '@/services/listOf'

type Request<Row> = { data?: readonly (Row | null | undefined)[] | null; phase: Phase }

/** A filter's options as they are loaded: nothing while they are on their way, which its panel tells from none. */
export const optionsOf = <Row>({ data, phase }: Request<Row>) =>
  phase === 'loading' ? undefined : listOf(data)
