export type Step = {
  title: string;
  /** Such as "3 of 14"; without one the header says nothing. */
  label?: string;
  /** Options to press, in this order. */
  options?: string[];
  text?: string;
  /** What leads on. */
  button?: string;
};

export const NAME = {title: 'What Is Your Name?', label: '1 of 14', text: 'Robin'};
export const BIRTHDAY = {title: 'When Were You Born?', label: '2 of 14'};
export const GENDER = {title: 'Who Are You?', label: '3 of 14'};
export const ORIENTATION = {title: 'Describe Your Sexuality', label: '4 of 14'};
export const PARTNER = {title: 'Do You Have a Partner?', label: '5 of 14'};
export const LOOKING_FOR = {title: 'Who Are You Looking For?', label: '6 of 14'};
export const IDENTITY = {title: 'Your Sexual Identity', label: '7 of 14'};
export const PREFERENCE = {title: 'Relationship Preference', label: '8 of 14'};
export const LIFESTYLE = {title: 'Your Lifestyle', label: '9 of 14'};
export const HEIGHT = {title: 'How Tall Are You?', label: '10 of 14'};
export const WISHES = {title: 'What Are You Looking For?', label: '11 of 14'};
export const SELFIE = {title: 'Just A Quick Check!', label: '12 of 14', button: 'I’m Ready'};
export const FIRST_PHOTO = {title: 'Add Your First Photo', label: '13 of 14', button: 'Add Photo'};
export const MORE_PHOTOS = {title: 'Add More Photos'};

export const WOMAN_INTRODUCTION: Step[] = [
  {title: 'Feel Safe to Open Up', button: 'Great!'},
  {title: 'Control Your Chats', button: 'Continue'},
];
export const WOMAN_END: Step[] = [{title: 'Get Ready to Shine!', button: 'I’m In!'}];
