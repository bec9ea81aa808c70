/** The analytics code of each reason for a report. */
export const reasonsMapper: Partial<Record<string, string>> = {
  'Child Safety': 'child_safety',
  'Abusive behavior': 'abusive_behavior',
  'Fake profile': 'fake_profile',
  'Duplicate profile': 'duplicate_profile',
  'Scam or spam': 'scam_or_spam',
  'Inappropriate content': 'inappropriate_content',
  'Underage user': 'underage_user',
};
