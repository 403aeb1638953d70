export * from '../e2e/support/customers';
