import { CrlvPermissionFallback } from '@/components/crlv/CrlvPermissionFallback';
import { useParams } from '@/hooks/navigation/useParams';

/** How the owner's check for a vehicle's document stands, for who has just had it. */
export const CRLVPermissionFallback = () => (
  <CrlvPermissionFallback isScreen status={useParams<'CRLVPermissionFallback'>().status} />
);
