import { useEffect } from 'react'
import { Farm } from '@/services/farm'

/** Each drawing of the view counts, not only its first. */
export const usePlantedDrawing = (view: string) =>
  useEffect(() => Farm.plant({ key: `vell_app_account_unregister_${view}_sw` }))
