export type Permission =
  | 'camera'
  | 'microphone'
  /** Of iOS. */
  | 'photo-library'
  /** Of Android; newer versions always refuse them. */
  | 'storage-read'
  | 'storage-write';

/** "limited": to some pictures of the library only. */
export type PermissionStatus = 'granted' | 'limited' | 'denied';

export type PermissionStatuses = Partial<Record<Permission, PermissionStatus>>;

export interface Permissions {
  check(permissions: Permission[]): Promise<PermissionStatuses>;
  /** Asks the owner of the phone for those that can still be asked for. */
  request(permissions: Permission[]): Promise<PermissionStatuses>;
}
