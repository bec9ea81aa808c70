/*
 * Builds the camera's tracking functions for one userId. Camera actions go through track, where
 * cameraEvent picks the event from the action and the current mode; the gallery and microphone
 * events go through tracker, which sends a fixed event whatever the mode. The functions are made
 * anew on each render, so one kept from an earlier render still reports the mode of that time.
 */
import {getDisappearValueForRedevu, RedevuEvents} from '@/analytics';
import {trackToRedevu} from '../chat/helpers/trackToRedevu';
import {type CameraAction, type CameraMode, cameraEvent} from './cameraEvents';
import type {DisappearTime} from './cameraSettings';

type Details = Omit<Parameters<typeof trackToRedevu>[0], 'event' | 'userId'>;

export const useAnalytics = ({userId, ...mode}: CameraMode & {userId: string}) => {
  // The details are spread last, but their type leaves out event and userId, so they are not meant
  // to replace those two.
  const track = (action: CameraAction, details?: Details) =>
    trackToRedevu({event: cameraEvent(action, mode), userId, ...details});
  const tracker = (event: RedevuEvents) => () => trackToRedevu({event, userId});

  return {
    trackShowPage: () => track('ShowPage'),
    trackClose: () => track('Close'),
    trackCapture: () => track('ClickShot'),
    trackRetake: () => track('ClickRetake'),
    trackDisappear: () => track('ClickDisappear'),
    trackDisappearApply: (time: DisappearTime) =>
      track('DisappearClickApply', {disappear: getDisappearValueForRedevu(time)}),
    trackFlipCamera: (cameraPosition: string) => track('ClickChangeCamera', {cameraPosition}),
    // isHidden is true for 0 as well as for a number of seconds; null, a shot that stays in the
    // chat, gives false.
    trackSend: (time: DisappearTime) =>
      track('ClickSend', {disappear: getDisappearValueForRedevu(time), isHidden: time !== null}),
    trackSound: (soundOn: boolean) => track('ClickMute', {soundOn}),
    trackLoop: (loopOn: boolean) => track('ClickLoop', {loopOn}),
    trackGalleryOpen: tracker(RedevuEvents.ChatChooseFromGalleryShowPage),
    trackGalleryClose: tracker(RedevuEvents.ChatChooseFromGalleryClose),
    trackMicrophoneRequestPopupShown: tracker(RedevuEvents.ChatAllowMicPopupShown),
    trackMicrophoneRequestPopupClickNext: tracker(RedevuEvents.ChatAllowMicClickNext),
  };
};

export type CameraAnalytics = ReturnType<typeof useAnalytics>;
