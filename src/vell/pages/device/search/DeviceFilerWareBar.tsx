import { useRef } from 'react'
import type { ReactNode } from 'react'
import { FilterButton } from '@/components/business/filter/FilterButton'
import { FilterDrop } from '@/components/business/filter/FilterDrop'
import { IconCaretDown } from '@/kit/icons/IconCaretDown'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import { EmptyStatus } from '@/kit/ListStatus'
import type { Source } from '@/kit/ListStatus'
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

type Offer<Row> = Source & { data?: Row[] | null }

type Props = {
  value: Choices
  models: Offer<ModelCategory>
  locations: Offer<DeviceLocationGroup>
  brands: Offer<DeviceBrand>
  statuses: Offer<DeviceStatus>
  sureAction: (change: Choices) => void
  searhTap: (route: '/device/localtion-search' | '/device/brand-search') => void
}

type PanelProps<Row> = { offer: Offer<Row>; children: (rows: Row[]) => ReactNode }

/** A panel begins with what is chosen, so it comes with what there is to choose from. */
const Panel = <Row,>({ offer: { data, phase, refresh }, children }: PanelProps<Row>) =>
  data === undefined ? (
    <View style="height-300 bg-white hidden">
      <EmptyStatus phase={phase === 'idle' ? 'loading' : phase} retry={refresh} />
    </View>
  ) : (
    children(listOf(data))
  )

/** Model, place, brand and status, each with its panel. */
export function DeviceFilerWareBar({ value, sureAction, searhTap, ...offers }: Props) {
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
          <Panel offer={offers.models}>
            {(rows) => (
              <DeviceFilterView
                data={rows}
                defaultValue={listOf(models)}
                sureAction={(chosen) => choose(MODEL, { models: chosen })}
              />
            )}
          </Panel>
        ) : null}
        {open === STATUS ? (
          <Panel offer={offers.statuses}>
            {(rows) => (
              <DeviceBottomFilterView
                listData={rows}
                defaultValue={status}
                selectedTap={(chosen) => choose(STATUS, { status: chosen })}
              />
            )}
          </Panel>
        ) : null}
      </FilterDrop>
      <ModalBottom visible={open === LOCATION} title="位置" onHide={() => close(LOCATION)}>
        <Panel offer={offers.locations}>
          {(rows) => (
            <DeviceLocationFilterView
              listData={rows}
              defaultValue={location}
              selectedTap={(chosen) => choose(LOCATION, { location: chosen })}
              searhTap={() => search(LOCATION, '/device/localtion-search')}
            />
          )}
        </Panel>
      </ModalBottom>
      <ModalBottom visible={open === BRAND} title="品牌" onHide={() => close(BRAND)}>
        <Panel offer={offers.brands}>
          {(rows) => (
            <DeviceBottomFilterView
              listData={rows}
              defaultValue={brand}
              selectedTap={(chosen) => choose(BRAND, { brand: chosen })}
              searhTap={() => search(BRAND, '/device/brand-search')}
            />
          )}
        </Panel>
      </ModalBottom>
    </View>
  )
}
