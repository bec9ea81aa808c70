/** A build without the files of a Firebase project has no default application. */
export const hasFirebase = async () => {
  try {
    const {getApps} = await import('@react-native-firebase/app');
    return getApps().length > 0;
  } catch {
    return false;
  }
};
