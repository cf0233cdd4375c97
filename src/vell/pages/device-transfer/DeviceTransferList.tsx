import { useStorageScope } from '@/components/business/machine/useStorageScope'
import { Header } from '@/kit/Header'
import { List } from '@/kit/List'
import { Page } from '@/kit/Page'
import { pagesOf } from '@/kit/pagesOf'
import { Apis } from '@/services/apis'
import type { ScreenProps } from '@/services/routes'
import { DeviceTransferCard } from './DeviceTransferCard'

/** The transfers so far. */
export default function DeviceTransferList({ navigation }: ScreenProps<'/device-transfer/list'>) {
  return (
    <Page>
      <Header />
      <List
        query={useStorageScope()}
        onRequest={pagesOf(Apis.deviceTransfer.page)}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <DeviceTransferCard
            data={item}
            onPress={() => navigation.push('/device-transfer/detail', { id: item.id })}
          />
        )}
      />
    </Page>
  )
}
