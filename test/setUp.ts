jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

/** Outside the factory, so that it outlives a restart of the modules, as a real store does. */
const mockEntries = new Map<string, string>();

jest.mock('expo-secure-store', () => ({
  getItemAsync: async (key: string) => mockEntries.get(key) ?? null,
  setItemAsync: async (key: string, value: string) => {
    mockEntries.set(key, value);
  },
  deleteItemAsync: async (key: string) => {
    mockEntries.delete(key);
  },
}));

// Nothing is laid out here: a list is as large as a phone, and each of its rows 100 high.
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => {
  const box = (height: number) => () => ({x: 0, y: 0, width: 390, height});
  return {
    ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
    measureParentSize: box(800),
    measureFirstChildLayout: box(0),
    measureItemLayout: box(100),
  };
});

// The application repeats a failed load for as long as it lives, and a test file cannot end it. Such
// a pause must not keep the finished run alive; while a test runs, its own time limit does that.
for (const name of ['setTimeout', 'setInterval'] as const) {
  Object.assign(globalThis, {
    [name]: new Proxy(globalThis[name], {
      apply: (start, self, args) => {
        const timer = Reflect.apply(start, self, args);
        timer.unref?.();
        return timer;
      },
    }),
  });
}
