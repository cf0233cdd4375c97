import { useState } from 'react'
import type { ReactNode } from 'react'
import { SearchBar } from '@/components/business/fields/SearchBar'
import { useAnswer } from '@/components/business/fields/useAnswer'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { Empty } from '@/kit/Empty'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { IconCheckCircleFilled } from '@/kit/icons/IconCheckCircleFilled'
import { IconChevronDown } from '@/kit/icons/IconChevronDown'
import { IconChevronUp } from '@/kit/icons/IconChevronUp'
import { IconCircle } from '@/kit/icons/IconCircle'
import { List } from '@/kit/List'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import { Page } from '@/kit/Page'
import { pagesOf } from '@/kit/pagesOf'
import { RemoveButton } from '@/kit/RemoveButton'
import { ScrollArea } from '@/kit/ScrollArea'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { ProjectRecord } from '@/services/apis/types'
import type { ScreenProps } from '@/services/routes'
import { ProjectLine } from './parts/ProjectLine'
import { useChosen } from './parts/useChosen'

type CardProps = { project: ProjectRecord; search?: string; children: ReactNode }

const ProjectCard = ({ project, search, children }: CardProps) => (
  <Card style="row items-center">
    <ProjectLine project={project} search={search} />
    {children}
  </Card>
)

/** Picks the projects that a letter of authorisation covers. */
export default function ProjectAuthPicker({ navigation, route }: ScreenProps<'/project/auth-picker'>) {
  const [search, setSearch] = useState('')
  const { chosen, isChosen, toggle } = useChosen(route.params?.defaultValue, ({ id }) => id)
  const [isOpen, setOpen] = useState(false)
  const answer = useAnswer(navigation)

  const remove = (project: ProjectRecord) => {
    toggle(project)
    if (chosen.length === 1) setOpen(false)
  }

  const count = `已选${chosen.length}个工程`
  const footer = (
    <Footer style="row">
      <Button
        type="tertiary"
        size="xxl"
        disabled={!chosen.length}
        IconRight={isOpen ? IconChevronDown : IconChevronUp}
        onPress={() => setOpen(!isOpen)}
      >
        {count}
      </Button>
      <Button size="xxl" disabled={!chosen.length} onPress={() => answer('pick:project', chosen)}>
        确定
      </Button>
    </Footer>
  )

  return (
    <Page>
      <Header />
      <SearchBar placeholder="请输入工程名称进行搜索" onSearch={setSearch} />
      <View style="flex-1">
        <List
          query={{ projectName: search }}
          onRequest={pagesOf(Apis.project.listProject)}
          keyExtractor={(project, index) => String(project.id ?? index)}
          ListEmptyComponent={search ? <Empty>你输入的工程不存在，请确认后重新输入</Empty> : null}
          renderItem={({ item }) => {
            const Mark = isChosen(item) ? IconCheckCircleFilled : IconCircle
            return (
              <ProjectCard project={item} search={search}>
                <Button
                  type="flat"
                  role="checkbox"
                  aria-checked={isChosen(item)}
                  aria-label={item.projectName ?? ''}
                  hitSlop={16}
                  throttleTime={0}
                  style="ml-12"
                  onPress={() => toggle(item)}
                >
                  <Mark width={24} height={24} style={css(isChosen(item) ? 'text-primary' : 'text-3')} />
                </Button>
              </ProjectCard>
            )
          }}
        />
      </View>
      {footer}
      <ModalBottom
        visible={isOpen}
        title={count}
        gestureDisabled
        viewStyle="bg-fill-1 min-height-0 max-height-500"
        onHide={() => setOpen(false)}
      >
        <ScrollArea contentContainerStyle="pb-12">
          {chosen.map((project, index) => (
            <ProjectCard key={project.id ?? index} project={project}>
              <RemoveButton
                label={`移除${project.projectName ?? ''}`}
                hitSlop={16}
                onPress={() => remove(project)}
              />
            </ProjectCard>
          ))}
        </ScrollArea>
        {footer}
      </ModalBottom>
    </Page>
  )
}
