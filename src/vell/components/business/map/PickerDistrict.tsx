import { useRef, useState } from 'react'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { useRequest } from '@/kit/hooks/useRequest'
import { EmptyStatus } from '@/kit/ListStatus'
import { Apis } from '@/services/apis'
import type { AreaNode } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { PickerField } from '../fields/PickerField'
import { PickerView } from '../fields/PickerView'
import type { PickerProps } from '../fields/usePicking'
import { regionOf } from '../filter/regionOf'
import type { Region } from '../filter/regionOf'

const keys = { labelKey: 'name', valueKey: 'code', childrenKey: 'children' }

/** The nodes of a region, as far down as the tree knows them. */
function pathTo(nodes: AreaNode[], [code, ...below]: Region[keyof Region][]): AreaNode[] {
  const node = nodes.find((one) => isSameId(one.code, code))
  return node ? [node, ...pathTo(listOf(node.children), below)] : []
}

/** The district may stay open. */
const isEnough = ([province, city]: AreaNode[]) =>
  Boolean(province?.code && (city?.code || !listOf(province.children).length))

type WheelsProps = { value?: Region | null; onChange: (path: AreaNode[]) => void }

function Wheels({ value, onChange }: WheelsProps) {
  const { data, phase, refresh } = useRequest(Apis.common.area.tree, { staleTime: Infinity })
  const list = listOf(data)
  if (!list.length) return <EmptyStatus phase={phase} retry={refresh} />
  const path = pathTo(list, [value?.provinceCode, value?.cityCode, value?.districtCode])
  return <PickerView {...keys} options={list} value={path} onChange={(change) => onChange(change.path)} />
}

/** Province, city and district, chosen in a sheet: what stands on the form stays in sight. */
export function PickerDistrict({
  value,
  onChange,
  placeholder,
  disabled,
  'aria-label': label,
}: PickerProps<Region>) {
  const sheet = useRef<ModalHandle>(null)
  const [draft, setDraft] = useState<AreaNode[]>()
  // A municipality is its own city.
  const names = new Set([value?.provinceName, value?.cityName, value?.districtName].filter(Boolean))

  const open = () => {
    setDraft(undefined)
    sheet.current?.show()
  }
  const confirm = () => {
    if (!draft) return
    const region = regionOf(draft)
    const texts = [region.provinceName, region.cityName, region.districtName]
    onChange?.({ value: region, label: texts.join(''), data: draft })
  }
  return (
    <>
      <PickerField
        text={[...names].join(' ')}
        placeholder={placeholder}
        disabled={disabled}
        aria-label={label}
        onPress={open}
      />
      <ModalBottom
        ref={sheet}
        type="confirm"
        title="选择区域"
        viewStyle="min-height-0"
        confirmDisabled={draft ? !isEnough(draft) : !names.size}
        onConfirm={confirm}
      >
        <Wheels value={value} onChange={setDraft} />
      </ModalBottom>
    </>
  )
}
