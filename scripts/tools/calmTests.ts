import { makeFinallyStrict } from './phoneEngine.cjs'

// Unit tests run without animations. A test of an animation mocks this function itself.
jest.mock('@/kit/parts/lessMotion', () => ({ wantsLessMotion: jest.fn(() => true) }))

makeFinallyStrict()
