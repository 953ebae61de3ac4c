/** One purchase, as the orders service keeps it. */
export type Order = {
  id: number | string;
  vehicle_id: number;
  license_plate: string;
  /** "LICENCIAMENTO", "MULTA" … */
  main_service: string;
  /** "EM_ANDAMENTO", "CONCLUIDO", "CANCELADO" … */
  status: string;
  /** "PENDING", "DENIED", "EXPIRED" … */
  payment_status?: string;
  updated_at?: string;
  receipt_url?: string | null;
  receipt_date?: string | null;
  refunds?: { id: number | string; date?: string }[];
  /** It pays RENAINF fines together with the fee for unblocking the vehicle. */
  isRenainfWithFee?: boolean;
};
