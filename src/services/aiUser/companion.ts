import {api} from '@/api';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes, RootRoutes} from '@/navigation/routes';
import {context} from '@/stores/context';

/** The AI companion's member id on the server that is in use, if it has one. */
export const getCompanionId = () => context.config.store.getState().veyaId?.[api.host];

/** From outside the application's own screens. */
export const enterChat = (id: string) =>
  NavigationService.navigate(RootRoutes.App, {
    screen: AppRoutes.Root,
    params: {screen: AppRoutes.Chat, params: {id}},
  });
