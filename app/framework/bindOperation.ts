import type { ActionHandler } from './app';
import type { Module } from './Module';

/** Binding a function loses the marks that its decorators left on it. */
export function bindOperation(module: Module<string, object>, operation: ActionHandler): ActionHandler {
  return Object.assign(operation.bind(module), operation);
}
