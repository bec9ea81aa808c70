/*
 * Pins the analytics name for each tried pair of a press and a way of using the camera. Every row
 * starts from BACK and overrides only what it names.
 */
import {type CameraAction, type CameraMode, cameraEvent} from './cameraEvents';

const BACK = {selfieOnlyMode: false, front: false, isGallery: false, isVideoMode: false};
const BANNER = {selfieOnlyMode: true, front: true};
const PICKED_VIDEO = {isGallery: true, isVideoMode: true};

// The fourth row shows an order of rules: a video from the banner's camera skips the banner's own
// names and falls to the video family. The rows with PICKED_VIDEO show that a gallery video
// changes family with the action.
test.each<[CameraAction, Partial<CameraMode>, string]>([
  ['ShowPage', {}, 'take-photo_showpage'],
  ['Close', {front: true}, 'take-selfie_close'],
  ['ShowPage', BANNER, 'send-selfie-from-banner_showpage'],
  ['ShowPage', {...BANNER, isVideoMode: true}, 'take-video_showpage'],
  ['ClickSend', PICKED_VIDEO, 'chosen-from-gallery_click_send'],
  ['ClickShot', PICKED_VIDEO, 'take-video_click_shot'],
  ['DisappearClickApply', BANNER, 'take-selfie-disappear_click_apply'],
  ['ClickChangeCamera', {isGallery: true}, 'chosen-from-gallery_change_camera'],
  ['ClickChangeCamera', PICKED_VIDEO, 'take-video_click_change_camera'],
  ['ClickMute', PICKED_VIDEO, 'chosen-from-gallery_click_mute'],
  ['ClickLoop', {front: true, isVideoMode: true}, 'take-video_click_loop'],
])('%s with %j is "%s"', (action, mode, name) => {
  expect(cameraEvent(action, {...BACK, ...mode})).toBe(`Orvel_Chat_${name}`);
});
