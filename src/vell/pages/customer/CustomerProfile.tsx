import type { ReactNode } from 'react'
import { salesPersonLabels } from '@/components/business/customer/customerKinds'
import { InfoCard } from '@/components/business/screen/InfoCard'
import { waitingPage } from '@/components/business/screen/waitingPage'
import { Authenticator } from '@/components/business/session/Authenticator'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { photosOf } from './form/values'

const Linked = ({ text, label, onPress }: { text: ReactNode; label: string; onPress: () => void }) => (
  <View style="row items-center gap-12">
    <Text style="flex-1 text-14">{text}</Text>
    <Button type="flat" aria-label={`查看${label}`} textStyle="text-14" hitSlop={12} onPress={onPress}>
      查看
    </Button>
  </View>
)

type Props = ScreenProps<'/customer/info'>

/** All that the store has written down about a customer. */
export default function CustomerProfile({ navigation, route, kind = 'standard' }: Props) {
  const { id, readOnly } = route.params ?? {}
  const { data, phase, refresh } = useRequest(Apis.customer.get, {
    query: { id },
    reloadOn: ['refresh:customer-detail'],
  })
  const isStandard = kind === 'standard'

  if (!data) return waitingPage({ phase, retry: refresh })

  const { name, idCardNo } = data
  const photos = [...photosOf(data, 'FRONT'), ...photosOf(data, 'BACK')]
  const openCard = () =>
    navigation.push('/customer/identity/detail', { name, idCardNo, photos, readOnly: true })
  const enterprises = listOf(data.enterpriseList)

  // Any value of `readOnly`, even false, locks the screen.
  const isEditable = readOnly == null
  const edit = () => navigation.push('/customer/form', { ...data, id: data.id ?? id })
  return (
    <Page>
      <Header
        Right={
          isEditable && !isStandard ? (
            <Authenticator code="CUSTOMER_EDIT">
              <Button type="flat" textStyle="text-14" hitSlop={12} onPress={edit}>
                编辑
              </Button>
            </Authenticator>
          ) : undefined
        }
      />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <InfoCard
          rows={[
            { label: '客户对接人姓名', value: name },
            { label: '联系电话', value: data.phone },
            {
              label: '身份证号码',
              value: photos.length ? (
                <Linked text={idCardNo || '-'} label="身份证" onPress={openCard} />
              ) : (
                idCardNo
              ),
            },
            isStandard && { label: '是否重点客户', value: data.keyCustomer === 1 ? '是' : '否' },
            { label: '通讯地址', value: data.contactAddress?.fullAddress },
            { label: salesPersonLabels[kind], value: data.salesBdName },
            {
              label: '所属企业',
              value: enterprises.length ? (
                <View style="flex-1 gap-12">
                  {enterprises.map((enterprise, index) => (
                    <Linked
                      key={enterprise.id ?? index}
                      text={enterprise.name || '-'}
                      label={enterprise.name ?? ''}
                      onPress={() =>
                        navigation.push('/enterprise/detail', {
                          name: enterprise.name,
                          code: enterprise.unifiedSocialCreditCode,
                          photo: enterprise.customerPictureFile,
                          readOnly: true,
                        })
                      }
                    />
                  ))}
                </View>
              ) : (
                ''
              ),
            },
            { label: '客户是否总包', value: data.generalContractor ? '是' : '否' },
            { label: '客户类型', value: data.customerTypeDesc },
            isStandard && { label: '客户来源', value: data.customerSourceDesc },
          ]}
        />
      </ScrollArea>
      {isEditable && isStandard ? (
        <Authenticator code="CUSTOMER_EDIT">
          <Footer style="row justify-end">
            <Button size="md" onPress={edit}>
              编辑
            </Button>
          </Footer>
        </Authenticator>
      ) : null}
    </Page>
  )
}
