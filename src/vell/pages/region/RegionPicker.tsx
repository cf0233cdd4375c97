import { FilterRegion } from '@/components/business/filter/FilterRegion'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { eventEmitter } from '@/services/events'
import type { ScreenProps } from '@/services/routes'

/** Answers with "change:region". */
export default function RegionPicker({ navigation }: ScreenProps) {
  return (
    <Page style="bg-white">
      <Header title="选择区域" />
      <FilterRegion
        deselectable={false}
        onChange={(region) => {
          eventEmitter.emit('change:region', region)
          navigation.goBack()
        }}
      />
    </Page>
  )
}
