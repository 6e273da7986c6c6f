import './address.ts';
import './start.ts';
