import { picture } from '../platform/pictures'

/** What the platform shows at its advertising places. Places that are not here stay empty. */
export type Ad = { image: string; link: string; taskId: string; storefrontOnly?: boolean }

export const ads: Record<string, Ad> = {
  // The settle-in guide's banner.
  '0003': {
    image: picture.banner('welcome'),
    link: 'ovplinth://app/single-webview?uri=/v2/pages/merchant/apply',
    taskId: '501',
  },
  // The picture at the start of the app.
  '1200': { image: picture.poster('service'), link: '', taskId: '502' },
  '1201': { image: picture.poster('service'), link: '', taskId: '502' },
  // The storefront's home: shown once to each user.
  A6A999: {
    image: picture.banner('autumn'),
    link: 'ovplinth://app/merchant/lead/list',
    taskId: '503',
    storefrontOnly: true,
  },
  // The button that floats over the storefront.
  A6AI01: {
    image: picture.icon('bot', '2f6bff'),
    link: '/v2/pages/assistant/chat',
    taskId: '505',
    storefrontOnly: true,
  },
  // A card between the others.
  HOME01: { image: picture.banner('autumn'), link: 'ovplinth://app/merchant/lead/list', taskId: '504' },
  // Over the storefront's services, once.
  A6C999: {
    image: picture.banner('service'),
    link: 'ovplinth://app/merchant/news/list',
    taskId: '506',
    storefrontOnly: true,
  },
  // Small ones side by side.
  TILE01: { image: picture.tile('autumn'), link: 'ovplinth://app/merchant/lead/list', taskId: '507' },
  TILE02: { image: picture.tile('service'), link: 'ovplinth://app/merchant/news/list', taskId: '508' },
  TILE03: { image: picture.tile('welcome'), link: 'ovplinth://app/merchant/lead/record', taskId: '509' },
}

/** Which place a kind of banner is sold at. */
export const bannerPlaces: Record<string, string> = { '3': '0003' }
