import { useParams } from '@/hooks/navigation/useParams';

import { SearchListScreen } from './SearchListScreen';

/** The route has one screen, so it needs no navigator of its own. Opened by an address it has nothing to choose from. */
export const SearchableSelectStack = () => {
  const params = useParams<'SearchableSelectStack'>();
  const search = (params as typeof params | undefined)?.params;
  return <SearchListScreen {...(search ?? { title: '', options: [], onChange: () => undefined })} />;
};
