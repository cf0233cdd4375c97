import { Fragment } from 'react'
import { useAuth } from '@/components/business/session/useAuth'
import { FileViewer } from '@/components/business/viewers/FileViewer'
import { Card } from '@/kit/Card'
import { Image } from '@/kit/Image'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { Title } from '@/kit/Title'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { RepairWorkOrder } from '@/services/apis/types'
import { AUTH } from '@/services/constants/authority'
import { push } from '@/services/context'
import { listOf } from '@/services/listOf'
import { omega } from '@/services/omega'
import { shownCards } from './orderState'
import { PersonLine } from './PersonLine'
import { RepairedMachine } from './RepairedMachine'

type Props = { detailData: RepairWorkOrder }

const waysOut = {
  ERR_FREE: {
    question: '设备无故障？',
    authority: AUTH.repair.faultless.value,
    tracking: 'rizad_otcrepair_detail_nohitch_ck',
  },
  PHONE_COMPLETION: {
    question: '已远程解决？',
    authority: AUTH.repair.phoneCompletion.value,
    tracking: 'rizad_otcrepair_detail_remote_ck',
  },
}

const beforeArrival = ['CONTACT', 'WAIT_ASSIGN', 'ASSIGNED', 'UPDATE_ASSIGN']

/** How the order could end without a repair. */
function wayOutOf({ newestNode, owner }: RepairWorkOrder) {
  if (newestNode?.type === 'CLOCK' && owner === true) return 'ERR_FREE'
  return beforeArrival.includes(newestNode?.type ?? '') ? 'PHONE_COMPLETION' : undefined
}

function WayOut({ order }: { order: RepairWorkOrder }) {
  const { checkAuthority } = useAuth()
  const solutionType = wayOutOf(order)
  if (!solutionType || !checkAuthority(waysOut[solutionType].authority)) return null
  const { question, tracking } = waysOut[solutionType]
  const open = () => {
    omega.onEvent(tracking)
    void push('/repair/complete-ahead', { solutionType, id: order.id })
  }
  return (
    <Touchable hitSlop={12} throttleTime={300} onPress={open}>
      <Text style="text-12 text-2">
        {question}
        <Text style="text-primary">点这里</Text>
      </Text>
    </Touchable>
  )
}

function Photos({ order }: { order: RepairWorkOrder }) {
  const value = listOf(order.repairFiles)
  if (!value.length) return null
  return (
    <View style="row wrap gap-8">
      {value.map((file, index) => (
        <Touchable
          key={index}
          aria-label={`查看报修照片${index + 1}`}
          onPress={() => FileViewer.open({ value, index, title: '', downloadDisabled: true })}
        >
          <Image source={file} resizeMode="cover" style="width-70 height-70 rounded-4" />
        </Touchable>
      ))}
    </View>
  )
}

/** What the customer has reported. */
export function CardBaseInfo({ detailData }: Props) {
  const { situationTypesDesc, situationRemark, contactsName, contactsPhone, applyTime } = detailData
  const faults = listOf(situationTypesDesc)
  const hasMachineElsewhere = shownCards(detailData).handling
  return (
    <Card style="gap-12">
      <View style="row items-center justify-between gap-8">
        <Title>客户报修信息</Title>
        <WayOut order={detailData} />
      </View>
      <Tile style="gap-4">
        <Text style="text-500">
          {faults.length
            ? faults.map((fault, index) => (
                <Fragment key={index}>
                  {index ? <Text style="text-3"> / </Text> : null}
                  {fault}
                </Fragment>
              ))
            : '报修内容'}
        </Text>
        {situationRemark ? <Text style="text-2">{situationRemark}</Text> : null}
      </Tile>
      <Photos order={detailData} />
      {hasMachineElsewhere ? null : (
        <>
          <RepairedMachine order={detailData} />
          <Separator />
        </>
      )}
      <View style="gap-4">
        <PersonLine label="报修联系人" name={contactsName} phone={contactsPhone} />
        <Text style="text-12 text-2">{`报修时间：${applyTime || '-'}`}</Text>
      </View>
    </Card>
  )
}
