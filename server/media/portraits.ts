import type {ServerFile} from '@/api/records';

/** Entries for the drawn photos of a member; the first one is the thumbnail. */
export const portraitFiles = (memberId: string, count: number): ServerFile[] =>
  Array.from({length: count}, (_, index) => ({
    basename: `${memberId}-${index + 1}`,
    mediatype: 'image/jpeg',
    tags: [
      ...(index === 0 ? ['thumbnail'] : []),
      'blurhash:LPIX~H-;~q%M%MM{Rjt7?bofRjay',
      'aspectRatio:0.75',
    ],
    created: new Date(Date.UTC(2025, 5, 1 + index)).toISOString(),
  }));
