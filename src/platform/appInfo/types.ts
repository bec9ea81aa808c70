/** What the installed application knows of itself and its phone. */
export type AppInfo = {
  productName: string;
  appVersion: string;
  appVersionCode: string;
  /** The store's package id. */
  appId: string;
  currentDevice: string;
  /** As its owner calls it. */
  deviceName: string;
  /** Of the operating system. */
  systemVersion: string;
  httpEngine: string;
  /** There is no camera: its steps are skipped. */
  isSimulator: boolean;
  fingerprint: string;
};
