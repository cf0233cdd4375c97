import { Fragment } from 'react'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { Text } from '@/kit/Text'
import type { RepairPartLine } from '@/services/apis/types'
import { optionText } from './partLines'

type JoinedProps = { texts: (string | null | undefined)[]; bar?: string; style?: StylePart }

/** Texts with a light bar between them; those that are missing are left out. */
export function Joined({ texts, bar = '  |  ', style }: JoinedProps) {
  const shown = texts.filter(Boolean)
  if (!shown.length) return null
  return (
    <Text style={css('text-12 text-2', style)}>
      {shown.map((text, index) => (
        <Fragment key={index}>
          {index ? <Text style="text-border">{bar}</Text> : null}
          {text}
        </Fragment>
      ))}
    </Text>
  )
}

/** What is wrong with a part. */
export const PartFault = ({ line }: { line: RepairPartLine }) => (
  <Joined texts={[optionText(line.errPropertyDesc), optionText(line.errTypeDesc)]} />
)

/** A remark with its label; nothing without one. */
export const Note = ({ label, text }: { label: string; text?: string | number | null }) =>
  text || text === 0 ? <Text style="text-12 text-2">{`${label}：${text}`}</Text> : null
