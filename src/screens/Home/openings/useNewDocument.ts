import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { sendEvent } from '@/analytics/analytics';
import type { Order } from '@/api/orders/order';
import { bringsDocument } from '@/api/orders/orderKind';
import { useOpenOverHome } from '@/components/drawers/openByItself';
import { useNow } from '@/hooks/appState/useNow';
import { isSeen, seenCrlvs } from '@/hooks/crlv/seenCrlvs';
import { useCrlvs } from '@/hooks/crlv/useCrlvs';
import { useOrders } from '@/hooks/orders/useOrders';
import { asyncStore } from '@/platform/asyncStore';
import { reportError } from '@/platform/crashReporter';
import { deviceKeys } from '@/platform/deviceKeys';
import { usePersonState } from '@/platform/personState';
import { maybeJSONParse } from '@/utils/json';

const SEVEN_DAYS = 7 * 86_400_000;

/** Opens a new vehicle document from an order, once for each order on this device. */
export const useNewDocument = () => {
  const navigation = useNavigation();
  const { data: orders } = useOrders();
  const { data: documents } = useCrlvs();
  const [shown, setShown] = useShownOrders();

  const now = useNow();
  const seen = usePersonState(seenCrlvs);

  const documentOf = ({ license_plate: plate }: Order) => documents.find((document) => document.plate === plate);
  const news = orders.filter(
    (order) =>
      hasNewDocument(order, now) &&
      documentOf(order)?.status === 'UP_TO_DATE' &&
      shown &&
      !shown.includes(String(order.id)),
  );
  const fresh = news.filter((order) => !isSeen(documentOf(order)!, seen));

  // If the person has already opened the document, it doesn't open by itself, even after a restart.
  const hasFound = news.length > fresh.length;
  const keepFound = useEffectEvent(() => {
    const found = news.filter((order) => !fresh.includes(order));
    setShown([...shown!, ...found.map(({ id }) => String(id))]);
  });
  useEffect(() => {
    if (hasFound) keepFound();
  }, [hasFound]);

  useOpenOverHome(fresh.length > 0, () => {
    const [order] = fresh;
    if (!order) return;
    setShown([...shown!, ...fresh.map(({ id }) => String(id))]);
    sendEvent('NAVEGOU_PARA_CRLV', { PEDIDO: order.id });
    navigation.navigate('CrlvDocumentsViewer', { selectedCrlvLicensePlate: order.license_plate });
  });
};

const hasNewDocument = ({ main_service: service, status, created_at: createdAt }: Order, now: number) =>
  bringsDocument(service) && status === 'CONCLUIDO' && now - new Date(createdAt ?? 0).getTime() < SEVEN_DAYS;

/**
 * The ids of the orders whose documents have already opened by themselves. Undefined until they have been read. Nothing
 * opens before that.
 */
const useShownOrders = () => {
  const [shown, setShown] = useState<string[]>();

  useEffect(() => {
    asyncStore.get(deviceKeys.shownDocumentOrders).then(
      // The former app stored numbers.
      (text) => setShown(((maybeJSONParse(text) as (string | number)[] | null) ?? []).map(String)),
      (error) => reportError('Erro ao ler os documentos já abertos', error),
    );
  }, []);

  const keep = (ids: string[]) => {
    setShown(ids);
    asyncStore
      .set(deviceKeys.shownDocumentOrders, JSON.stringify(ids))
      .catch((error) => reportError('Erro ao guardar os documentos já abertos', error));
  };
  return [shown, keep] as const;
};
