// The figures by which a store's manager steers, each where he reads it.
import { expect, type Page } from '@playwright/test'
import dayjs from 'dayjs'
import { followLink } from './app'
import { installProbe } from './walk/probe'

export const tab = (page: Page, name: string | RegExp) => page.getByRole('tab', { name }).first()

/** What stands on a screen, in one line. */
export const textOn = async (page: Page) => (await page.locator('body').innerText()).replace(/\s+/g, ' ')

type View = { open: (page: Page) => Promise<unknown>; figures: Record<string, RegExp> }

const screen = (route: string, figures: View['figures'], params?: object): View => ({
  open: (page) => followLink(page, route, params),
  figures,
})

async function openFleet(page: Page, group: RegExp) {
  await tab(page, '设备').click()
  await expect(tab(page, group)).toHaveText(/\d/) // the groups come with their figures
  await tab(page, group).click()
}

const todos = {
  待调度: /待调度 (\d+)/,
  待出入库: /待出入库 (\d+)/,
  待验机: /待验机 (\d+)/,
  待确认: /待确认 (\d+)/,
}

/** Where the manager reads how his store stands. A figure that is not there is a zero. */
const views = {
  首页: {
    open: (page) => page.goto('/'),
    figures: {
      设备总数: /(\d+) 台 设备总数/,
      服务中: /(\d+) 台 服务中/,
      客户: /(\d+) 位 客户/,
      工程: /(\d+) 个 工程/,
      设备角标: /工作台 (\d+) 设备/,
      审批角标: /设备 (\d+) 我的/,
    },
  },
  订单: {
    open: async (page) => {
      await tab(page, '订单').click()
      await tab(page, /^服务中/).click()
    },
    figures: {
      签约订单: /签约订单 (\d+)/,
      服务中: /服务中 (\d+)/,
      进行中: /进行中 (\d+)/,
      已完成: /已完成 (\d+)/,
    },
  },
  设备: {
    open: (page) => tab(page, '设备').click(),
    figures: {
      闲置: /(\d+) 闲置/,
      在途: /(\d+) 在途/,
      在租: /(\d+) 在租/,
      待租: /(\d+)(?:\(\d+\))? 待租/,
      整备: /(\d+) 整备 \d+ 已下架/,
      曲臂车待租: /16米电动曲臂车 总数 \d+ 待租 (\d+)/,
      曲臂车服务中: /16米电动曲臂车 总数 \d+ 待租 \d+ 服务中 (\d+)/,
    },
  },
  在途: {
    open: (page) => openFleet(page, /在途/),
    figures: {
      待发车: /(\d+) 待发车/,
      已发车: /(\d+) 已发车/,
      已到达: /(\d+) 已到达/,
      已退场: /(\d+) 已退场/,
    },
  },
  在租: {
    open: (page) => openFleet(page, /在租/),
    figures: { 服务中: /(\d+) 服务中 \d+ 待退场/, 待退场: /(\d+) 待退场/ },
  },
  我的: {
    open: (page) => tab(page, '我的').click(),
    figures: {
      计费工程: /共(\d+)个工程/,
      待收款: /待收款总金额 ([\d.]+)元/,
      预付待收: /(\d+)笔预付金需收取/,
      待审批: /查看(\d+)条待审批/,
    },
  },
  进场: screen('/order/enter-exit-list', todos, { noticeType: 'ENTER_NOTICE' }),
  退场: screen('/order/enter-exit-list', todos, { noticeType: 'EXIT_NOTICE' }),
  仓库: screen('/warehouse/list', {
    庙山在库: /庙山仓 总 (\d+)/,
    庙山闲置: /庙山仓 总 \d+ \/ 闲 (\d+)/,
    吴家山在库: /吴家山仓 总 (\d+)/,
    吴家山闲置: /吴家山仓 总 \d+ \/ 闲 (\d+)/,
  }),
  线索: screen('/clue', { 待转化: /待转化 (\d+)/ }),
  商机: screen('/business', {
    审批中: /审批中 (\d+)/,
    审批通过: /审批通过 (\d+)/,
    待签约: /待签约 (\d+)/,
    已签约: /已签约 (\d+)/,
  }),
  看板: screen('/dashboard', {
    新增工程: /新增工程\/个 (\d+)/,
    新增客户: /新增客户\/个 (\d+)/,
    新增商机: /新增商机\/个 (\d+)/,
    新增订单: /新增订单\/个 (\d+)/,
  }),
  维修: screen('/repair/repair-list', { 待处理: /待处理 (\d+)/, 处理中: /处理中 (\d+)/ }),
} satisfies Record<string, View>

type Name = keyof typeof views
type Figures = Record<string, number>
export type Moves = Partial<Record<Name, Figures>>
const names = Object.keys(views) as Name[]

const today = () => dayjs().format('YYYY-MM-DD')

const figuresIn = (text: string, { figures }: View): Figures =>
  Object.fromEntries(
    Object.entries(figures).map(([name, pattern]) => [name, Number(pattern.exec(text)?.[1] ?? 0)]),
  )

/** Keeps the figures that the store should have, and compares them with what its manager sees. */
export class Books {
  private figures = new Map<string, Figures>()
  private day = ''
  constructor(private page: Page) {}

  /** Notes what is there at the start. */
  async begin() {
    await this.page.addInitScript(installProbe) // takes effect when the first view loads the app anew
    await this.note()
  }

  private async note() {
    this.day = today()
    for (const name of names) {
      const view: View = views[name]
      await view.open(this.page)
      for (const pattern of Object.values(view.figures)) {
        await expect
          .poll(() => textOn(this.page), { message: name, intervals: [50, 100, 200] })
          .toMatch(pattern)
      }
      // Some counts show 0 until their reply arrives.
      let figures: Figures = {}
      const isSteady = async () => {
        const before = JSON.stringify(figures)
        await this.page.evaluate('probe.settle()')
        figures = figuresIn(await textOn(this.page), view)
        return JSON.stringify(figures) === before
      }
      await expect.poll(isSteady, { message: name, intervals: [400] }).toBe(true)
      this.figures.set(name, figures)
    }
  }

  private async look(name: Name, moves: Figures = {}) {
    const view: View = views[name]
    const figures = this.figures.get(name) ?? {}
    // Rounded to cents, since sums of decimals carry tiny errors.
    for (const [figure, by] of Object.entries(moves))
      figures[figure] = Number(((figures[figure] ?? 0) + by).toFixed(2))
    await view.open(this.page)
    const seen = async () => figuresIn(await textOn(this.page), view)
    await expect.poll(seen, { message: name, intervals: [50, 100, 200] }).toEqual(figures)
  }

  /** At midnight the rent of all machines grows: what the new day begins with is noted, not compared. */
  private async compare(some: Name[], moves: Moves) {
    try {
      for (const name of some) await this.look(name, moves[name])
    } catch (fault) {
      if (this.day === today()) throw fault
      await this.note()
    }
  }

  /** Expects that these figures have moved since the last look, and no others. */
  expect(moves: Moves) {
    return this.compare(names, moves)
  }

  /** In the middle of a step: looks only at the views whose figures have moved. */
  async glance(moves: Moves) {
    await this.page.goto('/')
    const moved = names.filter((name) => moves[name])
    await this.compare(moved, moves)
  }
}
