/*
 * Draws a card with an address icon, a title and the lines of text beside it, then whatever
 * children are given across the card's full width.
 */
import type { ReactNode } from 'react'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { IconAddressFilled } from '@/kit/icons/IconAddressFilled'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'

/**
 * The lines of one card must differ, as each text is also its React key.
 */
type Props = { title?: string | null; lines: string[]; children?: ReactNode }

/** The site of a launch, and below it what comes there or leaves it. */
export const SiteCard = ({ title, lines, children }: Props) => (
  <Card style="gap-12">
    <View style="row gap-8">
      <IconAddressFilled width={24} height={26} style={css('text-primary')} />
      <View style="flex-1 gap-4">
        <Text style="text-18">{title}</Text>
        {lines.map((line) => (
          <Text key={line} style="text-14 text-2">
            {line}
          </Text>
        ))}
      </View>
    </View>
    {children}
  </Card>
)
