import { useState } from 'react'
import { SearchInput } from '@/components/business/screen/SearchInput'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Empty } from '@/kit/Empty'
import { Header } from '@/kit/Header'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { IconChevronLeft } from '@/kit/icons/IconChevronLeft'
import { List } from '@/kit/List'
import { Page } from '@/kit/Page'
import { pagesOf } from '@/kit/pagesOf'
import { Separator } from '@/kit/Separator'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { FoundDevice } from '@/services/apis/types'
import { SCANNER_ROUTE, SCENE_PARAMS_KEYS, type DeviceSearchParams } from '@/services/deviceSearch'
import type { ScreenProps } from '@/services/routes'
import { DeviceItem } from './DeviceItem'

/** Which machines the server is to look among. */
function sceneOf(params: Partial<DeviceSearchParams>) {
  const sceneCode = params.searchScene ?? params.scene ?? 'DEFAULT'
  const key = new Map<string, keyof DeviceSearchParams>(Object.entries(SCENE_PARAMS_KEYS)).get(sceneCode)
  return { sceneCode, ...(key && { [key]: params[key] }) }
}

/** Finds one of the merchant's machines by the last digits of its number, where its QR code can't be scanned. */
export default function DeviceSearch({ navigation, route }: ScreenProps<'/device-search'>) {
  const params = route.params ?? {}
  const [searchKey, setSearchKey] = useState('')

  const { submit: pick } = useSubmit(
    ({ id }: FoundDevice) => Apis.device.deviceInfo({ deviceInstanceId: id }),
    {
      // The opener closes the search. If the user has left it meanwhile, that would close another screen.
      onDone: (device) =>
        navigation.isFocused() && params.onSuccess?.({ ...device, sourceComponent: 'SEARCH' }),
    },
  )

  return (
    <Page>
      <Header mode="safeArea" />
      <View style="row items-center bg-white pr-12 pv-8">
        <Button type="flat" aria-label="返回" style="width-44 height-36" onPress={() => navigation.goBack()}>
          <IconChevronLeft width={24} height={24} style={css('text-1')} />
        </Button>
        <SearchInput
          autoFocus
          onChange={({ value }) => setSearchKey(value.trim())}
          onScan={() => navigation.push(SCANNER_ROUTE, params)}
        />
      </View>
      {searchKey.length < 2 ? null : (
        <List
          query={{ searchKey, sceneObj: sceneOf(params) }}
          onRequest={pagesOf(Apis.device.devicePage)}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => (
            <View style="bg-white ph-12">
              <DeviceItem
                device={item}
                searchKey={searchKey}
                onPress={() => params.onSuccess && pick(item)}
              />
              <Separator />
            </View>
          )}
          ListEmptyComponent={<Empty style="pt-75">{params.emptyText}</Empty>}
        />
      )}
    </Page>
  )
}
