import type { SVGProps } from 'react';

/** A browser draws vectors by itself; the phones' library would only add weight to the first bundle. */
export const Svg = (props: SVGProps<SVGSVGElement>) => <svg aria-hidden style={UNSHRUNK} {...props} />;
export const Path = (props: SVGProps<SVGPathElement>) => <path {...props} />;

/** A long text beside an icon must not narrow it. */
const UNSHRUNK = { flexShrink: 0 };
