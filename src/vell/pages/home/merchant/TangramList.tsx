import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { Apis } from '@/services/apis'
import { Cards } from '../cards/Cards'

type Props = { sceneType: number; tab: string }

/** A scene's cards among other things of a page. They are asked for at each look; without an answer there are none. */
export function TangramList({ sceneType, tab }: Props) {
  const { data, runAsync } = useRequest(Apis.merchant.homeCardsV2, {
    query: { type: sceneType },
    manual: true,
  })
  useFocus(() => void runAsync().catch(() => undefined))
  return <Cards cards={data} tab={tab} />
}
