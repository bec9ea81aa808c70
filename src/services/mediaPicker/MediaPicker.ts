/*
 * Runs one pick of a photo or video from the question to the result. `pickMedia` takes an
 * application-wide lock, lets the mode or an action sheet choose between camera and library, and
 * passes a callback down that path. Permission refusals, picker errors, oversized files and
 * cancellation all come back through that callback as a response, which releases the lock and is
 * then turned into the stream's outcome. A path that never called it would leave later picks
 * canceled.
 */
import {Observable} from 'rxjs';
import {CANCELED, Result} from '@/core/Result';
import {singleton} from '@/core/singleton';
import {maxImageSize} from '@/core/theme';
import {isIOS} from '@/platform/device';
import {showActionSheet, showAlert} from '@/platform/dialogs';
import {imagePicker, type PickerOptions, type PickerResponse} from '@/platform/imagePicker';
import {openSystemSettings} from '@/platform/systemSettings';
import {strings} from '@/resources/strings';
import {getFileNameFromPath} from './fileAdapters';
import {type CameraUse, grantCamera, grantPermissions, isAllowed} from './grantPermissions';
import {pickerChoices} from './pickerChoices';
import type {MediaPickerResult, PickMode, WantedMedia} from './types';

type Response = PickerResponse & {isFromCamera?: boolean};
type Answer = (response: Response) => void;
type PickOptions = {mediaType?: WantedMedia; mode?: PickMode; videoDurationLimit?: number};

const LARGEST_FILE = 100 * 1024 * 1024;
const LONGEST_VIDEO = 15;

const {cancel, ok} = strings;

/** Such an alert waits for its answer: closed without one, the pick would never end. */
const showQuestion = (
  title: string,
  message: string | undefined,
  yes: {text: string; onPress: () => void},
  onCancel?: () => void,
) =>
  showAlert(title, message, [yes, {text: cancel, style: 'cancel', onPress: onCancel}], {
    cancelable: false,
  });

/**
 * Cancel needs no handler here: the callers answer the pick themselves right after showing this,
 * without waiting for the member.
 */
const offerSettings = (title: string) =>
  showQuestion(title, undefined, {
    text: strings['media-picker-permission-denied-go-to-settings-button'],
    onPress: openSystemSettings,
  });

const refused = (errorMessage: string): Response => ({errorCode: 'permission', errorMessage});

const messageOf = (error: unknown, otherwise: string) =>
  (error instanceof Error && error.message) || otherwise;

/** The text between the first two dots of the name. */
const typeFromName = (name: string, mediaType: string) =>
  `${mediaType === 'video' ? 'video' : 'image'}/${name.split('.')[1]?.toLowerCase() ?? '*'}`;

/**
 * Undefined stands for a response without a usable file, which `pickMedia` reports as a failure
 * unless it was canceled.
 */
const toResult = (
  {assets, isFromCamera = false}: Response,
  wanted: WantedMedia,
): MediaPickerResult | undefined => {
  const {uri, fileName, type, duration, width, height} = assets?.[0] ?? {};
  if (!uri) {
    return undefined;
  }
  const name = fileName || getFileNameFromPath(uri);
  // Matters only when "any" was wanted; an asset without a type then counts as a photo.
  const picked = type?.startsWith('video') ? 'video' : 'photo';
  const mediaType = wanted === 'any' ? picked : wanted;
  return {
    uri,
    name,
    mediaType,
    type: type || typeFromName(name, mediaType),
    duration,
    ...(width && height ? {width, height} : {}),
    isFromCamera,
  };
};

/** Gets one photo or video from the member: from the phone's camera or from its library. */
export class MediaPicker {
  static readonly shared = singleton(() => new MediaPicker());

  static readonly defaultLibraryOptions: PickerOptions = {
    mediaType: 'photo',
    quality: 0.8,
    maxWidth: maxImageSize,
    maxHeight: maxImageSize,
  };
  /**
   * Must stay below the library options, since static fields are set in order and this one spreads
   * them.
   */
  static readonly defaultCameraOptions: PickerOptions = {
    ...MediaPicker.defaultLibraryOptions,
    cameraType: 'front',
  };

  /** One pick at a time, in the whole application. */
  static picking = false;

  async requestPermissions(use: CameraUse) {
    const {isGranted} = await grantCamera(use);
    return {isGranted};
  }

  /**
   * Checks the permission first and reports through `answer`, not through the returned promise.
   */
  async launchCamera(options: Partial<PickerOptions>, answer: Answer) {
    const wanted = {...MediaPicker.defaultCameraOptions, ...options};
    try {
      const {isGranted, status} = await grantCamera({mediaType: wanted.mediaType});
      if (!isGranted) {
        offerSettings(strings['media-picker-camera-permission-denied-text']);
        answer(refused(`The camera permission is ${status}.`));
        return;
      }
    } catch (error) {
      answer(refused(messageOf(error, 'Permissions error.')));
      return;
    }
    answer({...(await this.open('launchCamera', wanted)), isFromCamera: true});
  }

  async launchImageLibrary(options: Partial<PickerOptions>, answer: Answer) {
    // Only iOS is asked for permission here; other systems go straight to the library.
    if (isIOS) {
      const permission = 'photo-library';
      try {
        const status = (await grantPermissions([permission]))[permission];
        if (!isAllowed(status)) {
          offerSettings(strings['media-picker-storage-permission-denied-text']);
          answer(refused(`The ${permission} permission is ${status}.`));
          return;
        }
      } catch (error) {
        answer(refused(messageOf(error, `${permission} error.`)));
        return;
      }
    }
    await this.pickFromLibrary({...MediaPicker.defaultLibraryOptions, ...options}, answer);
  }

  /** Starts when it is subscribed, and goes on when nobody listens any more. */
  pickMedia({
    mediaType = 'any',
    mode = 'any',
    videoDurationLimit = LONGEST_VIDEO,
  }: PickOptions = {}): Observable<Result<MediaPickerResult>> {
    // No teardown is returned, so unsubscribing neither closes the picker nor frees the lock; only
    // the answer does that.
    return new Observable(subscriber => {
      const finish = (result: Result<MediaPickerResult>) => {
        subscriber.next(result);
        subscriber.complete();
      };
      if (MediaPicker.picking) {
        // Cancellation is delivered as a normal result and completes the stream, so subscribers
        // meet it in `next`, not in `error`.
        finish(Result.failure(CANCELED));
        return;
      }
      MediaPicker.picking = true;
      this.askMember(mediaType, mode, videoDurationLimit, response => {
        // Released before the subscriber is told, so that it may start another pick from its own
        // handler.
        MediaPicker.picking = false;
        const {didCancel, errorMessage, errorCode} = response;
        const failure = errorMessage || errorCode;
        const picked = toResult(response, mediaType);
        if (didCancel) {
          finish(Result.failure(CANCELED));
        } else if (failure || !picked) {
          subscriber.error(failure || 'Uri not set');
        } else {
          finish(Result.success(picked));
        }
      });
    });
  }

  /**
   * "new" means the camera and "any" asks the member; the remaining mode goes to the library.
   */
  private askMember(wanted: WantedMedia, mode: PickMode, durationLimit: number, answer: Answer) {
    const mediaType = wanted === 'any' ? 'mixed' : wanted;
    if (mode === 'new') {
      this.launchCamera({mediaType, durationLimit}, answer);
      return;
    }
    if (mode !== 'any') {
      this.launchImageLibrary({mediaType}, answer);
      return;
    }
    const choices = pickerChoices(wanted);
    // Cancel comes after the choices, so its index equals their number: with four choices it is
    // index 4.
    const options = [...choices.map(({text}) => text), cancel];
    showActionSheet({options, cancelIndex: choices.length}, index => {
      const choice = choices[index];
      if (choice?.from === 'camera') {
        this.launchCamera({mediaType: choice.mediaType, durationLimit}, answer);
      } else if (choice) {
        this.launchImageLibrary({mediaType: choice.mediaType}, answer);
      } else if (index === choices.length) {
        answer({didCancel: true});
      } else {
        // An index outside the list still has to answer, or the lock would stay taken.
        answer({errorCode: 'others', errorMessage: 'Unknown option'});
      }
    });
  }

  /**
   * Repeats itself with the same options until the file fits or the member cancels.
   */
  private async pickFromLibrary(options: PickerOptions, answer: Answer): Promise<void> {
    const response = await this.open('launchImageLibrary', options);
    // The limit itself, 104,857,600 bytes, is accepted. A missing size counts as 0, which also
    // lets canceled and failed responses, having no assets, pass straight to `answer`.
    if ((response.assets?.[0]?.fileSize ?? 0) <= LARGEST_FILE) {
      answer({...response, isFromCamera: false});
      return;
    }
    const title = strings['large-media-title'];
    showQuestion(
      title,
      strings.formatString(strings['large-media-subtitle'], '100 MB'),
      {text: ok, onPress: () => this.pickFromLibrary(options, answer)},
      () => answer({errorCode: 'others', errorMessage: title}),
    );
  }

  /** A picker that fails has answered, too: the next pick must not wait for it. */
  private async open(
    launch: 'launchCamera' | 'launchImageLibrary',
    options: PickerOptions,
  ): Promise<Response> {
    try {
      // The `await` is needed: without it a rejection would bypass the catch below and the pick
      // would never be answered.
      return await imagePicker[launch](options);
    } catch (error) {
      return {errorCode: 'others', errorMessage: messageOf(error, 'The picker failed.')};
    }
  }
}
