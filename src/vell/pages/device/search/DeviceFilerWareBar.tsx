import { useRef } from 'react'
import { FilterButton } from '@/components/business/filter/FilterButton'
import { FilterDrop } from '@/components/business/filter/FilterDrop'
import { IconCaretDown } from '@/kit/icons/IconCaretDown'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import { View } from '@/kit/View'
import type { ViewHandle } from '@/kit/View'
import type { DeviceBrand, DeviceLocationGroup, DeviceStatus, ModelCategory } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { Choices } from './conditions'
import { DeviceBottomFilterView } from './DeviceBottomFilterView'
import { DeviceFilterView } from './DeviceFilterView'
import { DeviceLocationFilterView } from './DeviceLocationFilterView'
import { useOpening } from './useOpening'

const [MODEL, LOCATION, BRAND, STATUS] = [0, 1, 2, 3] as const

type Props = {
  value: Choices
  modelApiData?: ModelCategory[] | null
  locationsApiData?: DeviceLocationGroup[] | null
  brandApiData?: DeviceBrand[] | null
  statusApiData?: DeviceStatus[] | null
  sureAction: (change: Choices) => void
  searhTap: (route: '/device/localtion-search' | '/device/brand-search') => void
}

/** Model, place, brand and status, each with its panel. */
export function DeviceFilerWareBar({ value, sureAction, searhTap, ...dictionaries }: Props) {
  const bar = useRef<ViewHandle>(null)
  const { open, press, close } = useOpening()
  const { models, location, brand, status } = value

  const choose = (panel: number, change: Choices) => {
    close(panel)
    sureAction(change)
  }
  const search = (panel: number, route: Parameters<typeof searhTap>[0]) => {
    close(panel)
    searhTap(route)
  }
  const titles = [
    {
      name: '型号',
      chosen: listOf(models)
        .map(({ typeValueName }) => typeValueName)
        .join(','),
    },
    { name: '位置', chosen: location?.locationName },
    { name: '品牌', chosen: brand?.name },
    { name: '状态', chosen: status?.name },
  ]
  return (
    <View ref={bar} style="row bg-white">
      {titles.map(({ name, chosen }, panel) => (
        <FilterButton
          key={name}
          Icon={IconCaretDown}
          label={chosen || name}
          active={open === panel}
          hasSelected={Boolean(chosen)}
          innerSelected={Boolean(chosen)}
          throttleTime={650}
          onPress={() => press(panel)}
        />
      ))}
      <FilterDrop
        isOpen={open === MODEL || open === STATUS}
        anchorRef={bar}
        panel={String(open)}
        onHide={() => close(MODEL, STATUS)}
      >
        {open === MODEL ? (
          <DeviceFilterView
            data={dictionaries.modelApiData}
            defaultValue={listOf(models)}
            sureAction={(chosen) => choose(MODEL, { models: chosen })}
          />
        ) : null}
        {open === STATUS ? (
          <DeviceBottomFilterView
            listData={listOf(dictionaries.statusApiData)}
            defaultValue={status}
            selectedTap={(chosen) => choose(STATUS, { status: chosen })}
          />
        ) : null}
      </FilterDrop>
      <ModalBottom visible={open === LOCATION} title="位置" onHide={() => close(LOCATION)}>
        <DeviceLocationFilterView
          listData={listOf(dictionaries.locationsApiData)}
          defaultValue={location}
          selectedTap={(chosen) => choose(LOCATION, { location: chosen })}
          searhTap={() => search(LOCATION, '/device/localtion-search')}
        />
      </ModalBottom>
      <ModalBottom visible={open === BRAND} title="品牌" onHide={() => close(BRAND)}>
        <DeviceBottomFilterView
          listData={listOf(dictionaries.brandApiData)}
          defaultValue={brand}
          selectedTap={(chosen) => choose(BRAND, { brand: chosen })}
          searhTap={() => search(BRAND, '/device/brand-search')}
        />
      </ModalBottom>
    </View>
  )
}
