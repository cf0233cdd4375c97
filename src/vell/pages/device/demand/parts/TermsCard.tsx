import { demandTags } from '@/components/business/machine/demandTags'
import { DeviceTags } from '@/components/business/machine/DeviceTags'
import { skuOf } from '@/components/business/machine/skuOf'
import { SPUName } from '@/components/business/machine/SPUName'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Separator } from '@/kit/Separator'
import type { DemandLine } from '@/services/apis/types'
import { LineCount } from './LineCount'

type Props = {
  line: DemandLine
  onChange: (line: DemandLine) => void
  onRemove: () => void
  onOpen: () => void
}

/** An excavator of the cart with its terms. A designated machine is there only once. */
export function TermsCard({ line, onChange, onRemove, onOpen }: Props) {
  const sku = skuOf(line.spuMapping)
  const name = sku?.skuName || line.spuName || '-'
  return (
    <Card>
      <LineCount
        line={line}
        name={name}
        max={sku?.preDeviceInstanceSN ? 1 : undefined}
        onChange={onChange}
        onRemove={onRemove}
      >
        <SPUName name={name} serialNumber={sku?.preDeviceInstanceSN} />
      </LineCount>
      <DeviceTags data={demandTags(line)} style="mt-12" />
      <Separator style="mt-12" />
      <Button type="flat" aria-label={`编辑${name}`} style="height-44 mb--12 self-end" onPress={onOpen}>
        编辑
      </Button>
    </Card>
  )
}
