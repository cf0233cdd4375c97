import { useEffect, useState, type ComponentType } from 'react'

/** Time for the first screen to come first. */
const DELAY = 1500

/** Written out, so that the build for users leaves the tools out altogether. */
const load =
  process.env.EXPO_PUBLIC_APP_ENV === 'prod' ? undefined : () => import('@common/components/DevTool')

/** The debug console, in every build but the one for users. */
export function TestTools() {
  const [Tool, setTool] = useState<ComponentType>()
  useEffect(() => {
    const timer = setTimeout(() => {
      load?.().then(
        ({ DevTool }) => setTool(() => DevTool),
        () => undefined, // nobody who works with the app misses them
      )
    }, DELAY)
    return () => clearTimeout(timer)
  }, [])
  return Tool ? <Tool /> : null
}
