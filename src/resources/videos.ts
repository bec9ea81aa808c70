const files = {
  onboardingVideo: () => require('./assets/videos/onboarding_video.mp4'),
  studentsOnboardingSituationshipVideo: () =>
    require('./assets/videos/students_onboarding_video_situationship.mp4'),
};

export type VideoKey = keyof typeof files;

/** The videos that loop on the start screens. A file is loaded when its function is first called. */
export const videos: Record<VideoKey, () => number> = files;
