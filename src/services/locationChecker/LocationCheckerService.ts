import {BehaviorSubject} from 'rxjs';
import {logFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {singleton} from '@/core/singleton';

/** Whether whoever uses the device counts as a student of the campus. */
export class LocationCheckerService {
  static readonly shared = singleton(() => new LocationCheckerService());

  private readonly subject = new BehaviorSubject<boolean | undefined>(undefined);
  /** Nothing until the start has decided. */
  readonly isCampusStudent$ = this.subject.asObservable();

  get isCampusStudent() {
    return this.subject.value;
  }

  /** What the campus check found. It has stored that itself, and perhaps a later answer since. */
  beginWith(isStudent: boolean) {
    this.subject.next(isStudent);
  }

  /** The device keeps it for the next start. */
  setIsCampusStudent(isStudent: boolean) {
    this.subject.next(isStudent);
    Persistence.shared(PersistenceScopes.Campus)
      .storeAsync(PersistenceKeys.IsCampusStudent, isStudent)
      .catch(logFailure('Storing the campus check'));
  }
}
