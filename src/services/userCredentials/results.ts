/** How a change of the address ended. */
export enum ChangeEmailResult {
  success = 1,
  invalidFormat = 2,
  notReal = 3,
  alreadyTaken = 4,
}

export enum ChangePasswordResult {
  success = 1,
  smallLength = 2,
}
