import type {QuizQuestionIds} from '@/stores/quiz/quizState';
import type {ChoiceOption} from './profileOptions';

// The compiler runs this: `npm run check` fails for an option whose choices no question has.

export const everyChoiceHasItsQuestion = (option: ChoiceOption): QuizQuestionIds => option;
