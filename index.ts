import { startApp } from '@/device/shell/startApp'
import { App } from '@/app/App'

startApp(() => App)
