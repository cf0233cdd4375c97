import { LeadCard, LeadRecordCard, NewsCard } from '@/pages/merchant'
import type { TangramCard } from '@/services/apis/types'
import { cardView, type CardProps, type CardTable } from './cardView'
import { ArticleCard } from './content/ArticleCard'
import { BannerCard } from './content/BannerCard'
import { ContentFloor } from './content/ContentFloor'
import { KingkongArea } from './content/KingkongArea'
import { TileArea } from './content/TileArea'
import { CallRecordCard } from './data/CallRecordCard'
import { MessageListCard } from './data/MessageListCard'
import { PointerCard } from './data/PointerCard'
import { StatisticCard } from './data/StatisticCard'
import { ListGroup } from './group/ListGroup'
import { SwiperGroup } from './group/SwiperGroup'
import { Announcement } from './tasks/Announcement'
import { CommonCard } from './tasks/CommonCard'
import { IntroduceCard } from './tasks/IntroduceCard'
import { TodoCard } from './tasks/TodoCard'

/** The kinds of cards by the server's names for them. Groups hold any of them. */
export const components: CardTable = {
  commonCard: CommonCard,
  listGroup: (props: CardProps<TangramCard[]>) => <ListGroup {...props} table={components} />,
  swiperGroup: (props: CardProps<TangramCard[]>) => <SwiperGroup {...props} table={components} />,
  announcementCard: Announcement,
  contentFloor: ContentFloor,
  statisticCard: StatisticCard,
  messageCard: MessageListCard,
  leadCard: LeadCard,
  leadRecordCard: LeadRecordCard,
  callRecordCard: CallRecordCard,
  newsCard: NewsCard,
  kingkong: KingkongArea,
  tile: TileArea,
  introduce: IntroduceCard,
  critical: PointerCard,
  article: ArticleCard,
  todoCard: TodoCard,
  bannerV2: BannerCard,
}

/** The card of a record that stands in a tab by itself. */
export const createTangramView = (key: string, record: TangramCard, tab: string) =>
  cardView(components, key, record, { tab })
