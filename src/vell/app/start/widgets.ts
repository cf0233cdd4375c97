import '@/kit/form/fieldTypes'
import { fetchItems } from '@/kit/form/lazyItem'

/** In the browser, what many screens are made of comes with this file (scripts/metro/ownChunks.js). */
fetchItems()
