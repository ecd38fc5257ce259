/*
 * Sorts shop products into three kinds, numbered from 0 in this order.
 */
namespace Trovanites.Rules;

public enum ProductType { NonConsumable, Consumable, Subscription }
