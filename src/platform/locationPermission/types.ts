export interface LocationPermission {
  /** Whether the application may know where the device is. It never asks for it. */
  isGranted(): Promise<boolean>;
}
