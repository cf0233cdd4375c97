import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { css, styleVariables } from '@/kit/css'
import { IconProjectCity } from '@/kit/icons/IconProjectCity'
import { NameLine } from '@/kit/NameLine'
import { View } from '@/kit/View'

const ground = [styleVariables.colorBrand4, styleVariables.colorBrand5] as const

/** The head of a card with a bill's or a project's figures. */
export const BillBand = ({ title, children }: { title: string; children?: ReactNode }) => (
  <LinearGradient
    colors={ground}
    start={{ x: 1, y: 0 }}
    end={{ x: 0, y: 0 }}
    style={css('row items-center gap-8 pa-12')}
  >
    <IconProjectCity width={24} height={24} style={css('text-primary')} />
    <View style="flex-1">
      <NameLine role="heading" style="text-16 text-500">
        {title || '-'}
      </NameLine>
      {children}
    </View>
  </LinearGradient>
)
