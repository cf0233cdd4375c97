import { useEffect } from 'react'
import { Farm } from '@/services/farm'

/** Reports each rendering of the view to the analytics, not only the first one. */
export const usePlantedDrawing = (view: string) =>
  useEffect(() => Farm.plant({ key: `vell_app_account_unregister_${view}_sw` }))
