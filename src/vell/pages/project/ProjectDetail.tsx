import { useState } from 'react'
import { positionOf } from '@/components/business/map/places'
import { ProjectPicture } from '@/components/business/project/ProjectPicture'
import { ProjectTags } from '@/components/business/project/ProjectTags'
import { FooterButtonBar } from '@/components/business/screen/FooterButtonBar'
import { useAuth } from '@/components/business/session/useAuth'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { Header } from '@/kit/Header'
import { useEvent } from '@/kit/hooks/useEvent'
import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { IconCopy } from '@/kit/icons/IconCopy'
import { IconGuideLocation } from '@/kit/icons/IconGuideLocation'
import { NameLine } from '@/kit/NameLine'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { Row } from '@/kit/Row'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { HeldId, ProjectRecord } from '@/services/apis/types'
import { devices } from '@/services/devices'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { omega } from '@/services/omega'
import { isCover } from '@/services/openTarget'
import { quietly } from '@/services/quietly'
import type { ScreenNavigation, ScreenProps } from '@/services/routes'
import { openOutsideMap } from './parts/openOutsideMap'

type Props = ScreenProps<'/project/detail'>

/** A failure is not shown: the screen keeps the record that it was opened with. */
const load = (query: { id: HeldId }) => quietly(Apis.project.getProject(query))

/** One construction project: shown as it was handed over, then as the server knows it. */
export default function ProjectDetail({ navigation, route, kind }: Props) {
  const isExcavator = kind === 'excavator'
  const { readOnly, ...handed } = route.params ?? {}
  const { id } = handed
  const [isOld, setIsOld] = useState(isCover(route.params)) // whoever wrote a link may have made up what it says
  const given = isOld ? { id } : handed
  const { data, phase, refresh, renew } = useRequest(load, {
    query: { id },
    manual: !id,
    reloadOn: ['change:records'],
  })
  useEvent('change:project', (saved) => {
    if (!id || (saved.id && !isSameId(saved.id, id))) return
    // What the screen was opened with is old now: an edit that starts from it would undo this one.
    setIsOld(true)
    void renew()
  })
  useFocus(() => omega.onEvent('rizad_crm_project_detail_sw'))

  const project: ProjectRecord = data && Object.keys(data).length ? data : given
  const isKnown = project !== given || Boolean(given.projectName)
  return (
    <Page>
      <Header />
      {phase !== 'idle' && !isKnown ? (
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      ) : (
        <ScrollArea style="flex-1" contentContainerStyle="pb-12">
          <Site project={project} />
          <Card type="rows">
            <Row label="工程类别">{project.projectTypeDesc || '-'}</Row>
            <Row label={isExcavator ? '建造类型' : '建筑类型'}>{project.buildingCategoryDesc || '-'}</Row>
            <Row label="施工阶段">{project.constructionStageDesc || '-'}</Row>
            <Row label="业主方类型">{project.ownerTypeDesc || '-'}</Row>
            <Row label="总包方类型">{project.generalContractorTypeDesc || '-'}</Row>
          </Card>
        </ScrollArea>
      )}
      {isKnown && (readOnly ?? null) === null ? (
        <Actions project={project} navigation={navigation} hasVisits={!isExcavator} />
      ) : null}
    </Page>
  )
}

/** Where the project is, with buttons that copy the address or open it in a map app. */
function Site({ project }: { project: ProjectRecord }) {
  const { projectName, areaAddress, buildingCategoryIcon, tagList } = project
  const copy = () =>
    devices.DeviceClipBoard.set(
      `${projectName ?? ''}\n${areaAddress?.fullAddress || areaAddress?.addressTitle || ''}`,
    )
  return (
    <Card style="row gap-12">
      <ProjectPicture category={buildingCategoryIcon} />
      <View style="flex-1 gap-8">
        <View style="row items-center gap-8">
          <NameLine style="text-18 text-600">{projectName || '-'}</NameLine>
          <Button type="flat" aria-label="复制工程名称和地址" hitSlop={12} onPress={copy}>
            <IconCopy width={16} height={16} style={css('text-primary')} />
          </Button>
        </View>
        <View style="row items-start gap-8">
          <Text style="flex-1 text-14 text-2">{`地址：${areaAddress?.fullAddress || '-'}`}</Text>
          <Button
            type="fourth"
            size="xs"
            IconLeft={IconGuideLocation}
            disabled={!positionOf(areaAddress)}
            onPress={() => openOutsideMap(areaAddress)}
          >
            导航
          </Button>
        </View>
        <ProjectTags tags={listOf(tagList).filter(({ tagId }) => tagId)} />
      </View>
    </Card>
  )
}

type ActionsProps = { project: ProjectRecord; navigation: ScreenNavigation; hasVisits: boolean }

function Actions({ project, navigation, hasVisits }: ActionsProps) {
  const { checkAuthority, checkPermission } = useAuth()
  const role = checkPermission('CRM_MARKETING_LEAD_MANAGER')
    ? 'manager'
    : checkPermission('CRM_MARKETING_LEAD_BD')
      ? 'bd'
      : undefined
  const openVisits = () => {
    omega.onEvent('rizad_project_detail_lead_ck', { role })
    void navigation.push('/lead/list', { role, initProject: project })
  }
  const buttons = [
    ...(hasVisits && role ? [{ title: '跑动记录', type: 'tertiary' as const, onPress: openVisits }] : []),
    ...(checkAuthority('PROJECT_EDIT')
      ? [{ title: '编辑', waits: true, onPress: () => navigation.push('/project/form', project) }]
      : []),
  ]
  return buttons.length ? <FooterButtonBar buttonList={buttons} /> : null
}
