import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { lazyPart } from '@/kit/lazyPart'
import { RetryLink } from '@/kit/RetryLink'
import { Apis } from '@/services/apis'

const Lost = ({ retry }: { retry?: () => void }) => (retry ? <RetryLink onPress={retry} /> : null)

// The cards' file is loaded while the server answers.
const Cards = lazyPart(async () => (await import('../cards/Cards')).Cards, Lost)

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
