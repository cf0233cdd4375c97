// The library's settings alone: all of it would slow down the tests that draw nothing.
import { configure } from '@testing-library/react-native/build/config'
import { makeFinallyStrict } from './phoneEngine.cjs'

// Unit tests run without animations. A test of an animation mocks this function itself.
jest.mock('@/kit/parts/lessMotion', () => ({ wantsLessMotion: jest.fn(() => true) }))

// Tests wait for what they look for as long as the journeys do: other programs may keep the machine busy.
configure({ asyncUtilTimeout: 30_000 })

makeFinallyStrict()
