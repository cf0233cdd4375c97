// Unit tests look at what shows, not at how it comes and goes; those that do give this another answer.
jest.mock('@/kit/parts/lessMotion', () => ({ wantsLessMotion: jest.fn(() => true) }))
