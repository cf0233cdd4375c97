import { useEffect } from 'react'
import { getInitialLink } from '@/phone/links'
import { withUser } from '@/services/fromOutside'
import { appLink } from '../appLink'

async function follow() {
  const link = await getInitialLink()
  if (link) await withUser(() => appLink(link))
}

/** Follows the link that opened the app. While its JavaScript runs on, Android may open it anew by another link. */
export function FirstLink() {
  useEffect(() => void follow(), [])
  return null
}
