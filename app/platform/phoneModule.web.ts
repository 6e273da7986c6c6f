export const phoneModule = <T extends object>(_name: string, standIn: T): T => standIn;
