import {requireOptionalNativeModule} from 'expo';

type NativeSharing = {set(name: string, text: string): void};

const native = requireOptionalNativeModule<NativeSharing>('ConfigSharingModule');

/** Leaves a value where components of the application that run without its script read it. */
export const shareWithNative = (name: string, text: string) => native?.set(name, text);
