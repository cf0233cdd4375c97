import { useRef, useState } from 'react'
import { useProject } from '@/components/business/project/useProject'
import { AddButton } from '@/components/business/fields/AddButton'
import { NothingFound } from '@/components/business/fields/NothingFound'
import { PickedRecord } from '@/components/business/fields/PickedRecord'
import { SearchBar } from '@/components/business/fields/SearchBar'
import { useAnswer } from '@/components/business/fields/useAnswer'
import { css } from '@/kit/css'
import { Header } from '@/kit/Header'
import { useEvent } from '@/kit/hooks/useEvent'
import { List } from '@/kit/List'
import { Page } from '@/kit/Page'
import { pagesOf } from '@/kit/pagesOf'
import { Separator } from '@/kit/Separator'
import { Touchable } from '@/kit/Touchable'
import { Apis } from '@/services/apis'
import type { Id, ProjectRecord } from '@/services/apis/types'
import { Toast } from '@/services/overlays'
import type { ScreenProps } from '@/services/routes'
import { underLoading } from '@/services/underLoading'
import { ProjectLine } from './parts/ProjectLine'

type Props = ScreenProps

/** Picks one of the store's projects. */
export default function ProjectPicker({ navigation, kind }: Props) {
  // Excavator merchants can add a project here, and may pick one that has no place on the map.
  const isExcavator = kind === 'excavator'
  const latestSaved = useRef<Id>(undefined)
  const [search, setSearch] = useState('')
  const [chosen, setChosen] = useState<ProjectRecord>()
  const { addressValidate } = useProject()
  const answer = useAnswer(navigation)

  const choose = (project?: ProjectRecord) => {
    latestSaved.current = undefined
    setChosen(project)
  }
  useEvent('change:project', async ({ id }) => {
    if (isExcavator) return
    // What was chosen is old now: until the new record comes, as without it, there is only the list, which loads anew.
    choose()
    if (!id) return
    latestSaved.current = id
    // A project that the user has just saved is the one he wants to pick.
    const project = await underLoading(() => Apis.project.getProject({ id })).catch(() => null)
    if (project && latestSaved.current === id) choose(project)
  })

  const press = (project: ProjectRecord) =>
    project.outOfWarehouseDistance ? Toast.show('此工程运输距离＞100km，禁止合作') : choose(project)
  const confirm = () => {
    const title = '无工程地址信息无法计算运费，请补充工程地址信息'
    if (chosen && (isExcavator || addressValidate(chosen, title))) answer('pick:project', chosen)
  }
  const add = () => navigation.push('/project/form')

  return (
    <Page>
      <Header Right={isExcavator ? <AddButton label="新增工程" onPress={add} /> : undefined} />
      <SearchBar
        placeholder="请输入工程名称进行搜索"
        onSearch={(text) => {
          setSearch(text)
          choose()
        }}
      />
      {chosen ? (
        <PickedRecord
          name={chosen.projectName}
          rows={[{ label: '地址', value: chosen.areaAddress?.fullAddress }]}
          onConfirm={confirm}
        />
      ) : (
        <List
          query={{ checkWarehouseDistance: true, projectName: search }}
          onRequest={pagesOf(Apis.project.listProject)}
          reloadOn={['change:project']}
          keyExtractor={(project, index) => String(project.id ?? index)}
          ItemSeparatorComponent={Separator}
          ListEmptyComponent={
            search ? <NothingFound title="您输入的工程不存在" addText="手动添加工程" onAdd={add} /> : null
          }
          renderItem={({ item }) => (
            <Touchable
              style={css('row bg-white ph-12 pv-12', item.outOfWarehouseDistance && 'opacity-0.5')}
              onPress={() => press(item)}
            >
              <ProjectLine project={item} search={search} />
            </Touchable>
          )}
        />
      )}
    </Page>
  )
}
