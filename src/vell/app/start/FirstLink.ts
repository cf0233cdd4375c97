import { useEffect } from 'react'
import { getInitialLink } from '@/phone/links'
import { withUser } from '@/services/fromOutside'
import { appLink } from '../appLink'

async function follow() {
  const link = await getInitialLink()
  if (link) await withUser(() => appLink(link))
}

/** Follows the link that opened the app. Android may open a new window by another link while the same JavaScript runs on. */
export function FirstLink() {
  useEffect(() => void follow(), [])
  return null
}
