import { useEffect, useState } from 'react'
import { wantsLessMotion } from '@/kit/motion/lessMotion'
import { departure } from './away'

/** Keeps the last value, after it has become undefined, for as long as its picture moves out. */
export function useLinger<Value>(value: Value | undefined) {
  const [last, setLast] = useState(value)
  if (value !== undefined && value !== last) setLast(value)
  const isLeaving = value === undefined && last !== undefined

  useEffect(() => {
    if (!isLeaving) return
    const timer = setTimeout(() => setLast(undefined), departure)
    return () => clearTimeout(timer)
  }, [isLeaving])

  return { shown: isLeaving && wantsLessMotion() ? undefined : last, isLeaving }
}
