import { useState } from 'react'
import { SearchBar } from '@/components/business/fields/SearchBar'
import { useAnswer } from '@/components/business/fields/useAnswer'
import { useStorageScope } from '@/components/business/machine/useStorageScope'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { IconStroageMaintenance } from '@/kit/icons/IconStroageMaintenance'
import { IconStroageRecently } from '@/kit/icons/IconStroageRecently'
import { IconStroageTemporally } from '@/kit/icons/IconStroageTemporally'
import { IconStroageWarehouse } from '@/kit/icons/IconStroageWarehouse'
import { List } from '@/kit/List'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { StorageLocation } from '@/services/apis/types'
import { constants } from '@/services/constants'
import { isSameId } from '@/services/isSameId'
import { Toast } from '@/services/overlays'
import type { IconComponent } from '@/services/overlays'
import type { ScreenProps } from '@/services/routes'
import { sectionsOf } from './sections'
import type { SectionHead } from './sections'

const { RECENTLY_ADDED, MAINTENANCE, TEMPORALLY } = constants.deviceTransfer.LOCATION_SHOW_TYPE

const icons: Record<number, IconComponent> = {
  [RECENTLY_ADDED.value]: IconStroageRecently,
  [MAINTENANCE.value]: IconStroageMaintenance,
  [TEMPORALLY.value]: IconStroageTemporally,
}

function Heading({ kind, label }: SectionHead) {
  const Icon = icons[kind] ?? IconStroageWarehouse
  return (
    <View style="row items-center gap-8 ph-12 pt-16 pb-8">
      <Icon width={20} height={20} style={css('text-primary')} />
      <Text role="heading" style="text-14 text-500">
        {label}
      </Text>
    </View>
  )
}

type PlaceProps = { place: StorageLocation; keyword: string; isExcluded: boolean; onPress: () => void }

function Place({ place, keyword, isExcluded, onPress }: PlaceProps) {
  const { name, fullAddress } = place
  const isDisabled = isExcluded || !fullAddress
  return (
    <Touchable
      disabled={isDisabled}
      style={css('ph-12 pv-12 gap-4 bg-white', isDisabled && 'opacity-0.6')}
      onPress={onPress}
      onPressDisabled={isExcluded ? undefined : () => Toast.show('地址不完整，无法选择')}
    >
      <Text highlightedTexts={[keyword]} style="text-16">
        {name}
      </Text>
      {fullAddress ? (
        <Text highlightedTexts={[keyword]} style="text-12 text-2">
          {fullAddress}
        </Text>
      ) : null}
    </Touchable>
  )
}

/** The places of the merchant, to choose the one that machines leave or come to. */
export default function StorageLocationPicker({
  navigation,
  route,
}: ScreenProps<'/storage-location/picker'>) {
  const { checkIn, exclude } = route.params ?? {}
  const { data, phase, refresh } = useRequest(Apis.storageLocation.page, {
    query: useStorageScope(),
    reloadOn: ['refresh:storage-location'],
  })
  const [keyword, setKeyword] = useState('')
  const answer = useAnswer(navigation)

  return (
    <Page>
      <Header
        Right={
          <Button
            type="flat"
            onPress={() => navigation.push('/storage-location/create', { ...route.params })}
          >
            新增暂存地
          </Button>
        }
      />
      <SearchBar placeholder="搜索地址" onSearch={setKeyword} />
      <List
        data={sectionsOf(data, keyword)}
        keyExtractor={(row) => ('label' in row ? `kind ${row.kind}` : `${row.id}`)}
        ItemSeparatorComponent={Separator}
        ListEmptyComponent={<EmptyStatus phase={phase} retry={refresh} />}
        renderItem={({ item }) =>
          'label' in item ? (
            <Heading {...item} />
          ) : (
            <Place
              place={item}
              keyword={keyword}
              isExcluded={isSameId(item.id, exclude?.id)}
              onPress={() => answer(checkIn ? 'pick:storage-in}' : 'pick:storage-out}', item)}
            />
          )
        }
      />
    </Page>
  )
}
