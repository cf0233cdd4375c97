import { FilterRegion } from '@/components/business/filter/FilterRegion'
import { useAnswer } from '@/components/business/fields/useAnswer'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import type { ScreenProps } from '@/services/routes'

/** Answers with "change:region". */
export default function RegionPicker({ navigation }: ScreenProps) {
  const answer = useAnswer(navigation)
  return (
    <Page style="bg-white">
      <Header />
      <FilterRegion deselectable={false} onChange={(region) => answer('change:region', region)} />
    </Page>
  )
}
