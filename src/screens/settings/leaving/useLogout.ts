import {finalize, type Observable} from 'rxjs';
import {valueHolder} from '@/core/state/valueHolder';
import {safeSubscribe} from '@/core/streams';
import {useSelector} from '@/hooks/useSelector';
import {SessionService} from '@/services/session/SessionService';

const leaving = valueHolder<'underWay', boolean>('underWay', false);

/** One run at a time, and none is tied to a component: a sheet is gone long before its end. */
const leave = (how: (session: SessionService) => Observable<void>) => {
  if (!leaving.underWay) {
    leaving.setUnderWay(true);
    safeSubscribe(how(SessionService.shared()).pipe(finalize(() => leaving.setUnderWay(false))));
  }
};

const logout = () => leave(session => session.logout());
const deleteAndLogout = () => leave(session => session.deleteAndLogout());

/** Both end on the sign-in screens. A deletion that fails says so, and the member stays. */
export const useLogout = () => ({
  logout,
  deleteAndLogout,
  isLeaving: useSelector(leaving, 'underWay'),
});
