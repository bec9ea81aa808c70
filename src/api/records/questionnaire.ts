/**
 * Describes a question with the answers it offers; an answer's `meta` may add a description, a
 * subtitle or gendered wordings.
 */
export type ServerAnswer = {
  id: string;
  text: string;
  meta?: {
    description?: string;
    /** Another wording for each gender. */
    options?: {man?: string; woman?: string};
    subtitle?: string;
  };
};

export type ServerQuestion = {
  id: string;
  question: string;
  isMultipleAnswers: boolean;
  canSkip: boolean;
  canAddCustom: boolean;
  answers: ServerAnswer[];
};
