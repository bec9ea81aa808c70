import {RedevuEvents} from '@/analytics';

export type CameraMode = {
  selfieOnlyMode: boolean;
  /** The side that the camera was opened with. */
  front: boolean;
  isGallery: boolean;
  isVideoMode: boolean;
};

type ActionOfAll = 'ShowPage' | 'Close' | 'ClickSend' | 'ClickRetake' | 'ClickShot';
/** The banner's camera has none of these controls. */
type ActionOfControls = 'ClickDisappear' | 'DisappearClickApply' | 'ClickChangeCamera';
type ActionOfVideo = 'ClickMute' | 'ClickLoop';
export type CameraAction = ActionOfAll | ActionOfControls | ActionOfVideo;

const familyOf = ({isGallery, isVideoMode, front}: CameraMode) => {
  if (isGallery) {
    return 'ChatChosenFromGallery';
  }
  if (isVideoMode) {
    return 'ChatTakeVideo';
  }
  return front ? 'ChatTakeSelfie' : 'ChatTakePhoto';
};

/** The same press is counted under another name in each way of using the camera. */
export const cameraEvent = (action: CameraAction, mode: CameraMode): RedevuEvents => {
  if (mode.isVideoMode && (action === 'ClickShot' || action === 'ClickChangeCamera')) {
    return RedevuEvents[`ChatTakeVideo${action}`];
  }
  switch (action) {
    case 'ClickMute':
    case 'ClickLoop':
      return RedevuEvents[`${mode.isGallery ? 'ChatChosenFromGallery' : 'ChatTakeVideo'}${action}`];
    case 'ClickDisappear':
    case 'DisappearClickApply':
    case 'ClickChangeCamera':
      return RedevuEvents[`${familyOf(mode)}${action}`];
    default:
      return mode.selfieOnlyMode && !mode.isVideoMode
        ? RedevuEvents[`BannerSendSelfieFromBanner${action}`]
        : RedevuEvents[`${familyOf(mode)}${action}`];
  }
};
