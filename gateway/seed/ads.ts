import type { Banner } from '../pictures'

/** What the platform shows at its advertising places. Places that are not here stay empty. */
export type Ad = { banner: Banner; poster?: boolean; link: string; taskId: string; storefrontOnly?: boolean }

export const ads: Record<string, Ad> = {
  // The settle-in guide's banner.
  '0003': {
    banner: 'welcome',
    link: 'ovplinth://app/single-webview?uri=/v2/pages/merchant/apply',
    taskId: '501',
  },
  // The picture at the start of the app.
  '1200': { banner: 'service', poster: true, link: '', taskId: '502' },
  '1201': { banner: 'service', poster: true, link: '', taskId: '502' },
  // The storefront's home: shown once to each user.
  A6A999: {
    banner: 'autumn',
    link: 'ovplinth://app/merchant/lead/list',
    taskId: '503',
    storefrontOnly: true,
  },
  // A card between the others.
  HOME01: { banner: 'autumn', link: 'ovplinth://app/merchant/lead/list', taskId: '504' },
}

/** Which place a kind of banner is sold at. */
export const bannerPlaces: Record<string, string> = { '3': '0003' }
