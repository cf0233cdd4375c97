import { Apis } from '@/services/apis'
import { on } from '../endpoints'
import { defeatReasons } from '../records/defeatReasons'

on(Apis.business.defeatReasonTree, () => defeatReasons)
on(Apis.clue.defeatReasonTree, () => defeatReasons)
