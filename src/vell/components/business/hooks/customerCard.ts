import { deployment } from '@/services/deployment'
import { ModalShare, ORIGIN_ID } from '../screen/ModalShare'

/** Sends a card that opens a page of the customers' mini program, where the customer signs or confirms. */
export const shareCustomerCard = (title: string, path: string, picture = 'league-customer-sign.png') =>
  ModalShare.show({
    shareType: 'MINI_PROGRAM',
    shareScenes: ['SESSION', 'SESSION_WORK'],
    title,
    description: title,
    userName: ORIGIN_ID,
    webpageUrl: deployment.WEB_SITE_URL,
    thumbImageUrl: `${deployment.STATIC_URL}${picture}`,
    path,
  })
