/*
 * Turns items into instances, and instances into tuples of their components, by chaining
 * iterators. GetInventoryInstances resolves the items through the factory, Having lets through the
 * instances for which the factory can supply a component, and Get then reads the components off
 * those that are left. Nothing runs until the result is enumerated, and each enumeration repeats
 * the factory calls and the warnings. The order of the source is kept.
 */
namespace RadazUvodarIderezi.Shared.Utils;

/// <summary>Lazy queries over items. One that lacks its configuration or a component is dropped with a warning.</summary>
public static class EnumerableInventoryExtensions
{
    public static IEnumerable<InventoryInstance> GetInventoryInstances(
        this IEnumerable<ItemInstance> items,
        InventoryInstanceFactory factory,
        ILogger logger
    )
    {
        foreach (var item in items)
        {
            if (factory.TryGetInventoryInstance(item, out var instance))
            {
                yield return instance;
            }
            else
            {
                // The null check serves a null element that the factory has turned down: it is
                // logged without an id instead of throwing here.
                logger.LogWarning("Missing config: {Type}", item?.ItemId);
            }
        }
    }

    public static IEnumerable<T1> GetComponents<T1>(
        this IEnumerable<InventoryInstance> instances,
        InventoryInstanceFactory factory,
        ILogger logger
    )
        where T1 : InventoryComponent => instances.Having<T1>(factory, logger).Select(Get<T1>);

    /// <summary>
    /// The filters run in the order of the type parameters, one instance at a time. An instance
    /// that lacks both T1 and T2 stops at the first filter, so it gives one warning, not two.
    /// </summary>
    public static IEnumerable<(T1, T2)> GetComponents<T1, T2>(
        this IEnumerable<InventoryInstance> instances,
        InventoryInstanceFactory factory,
        ILogger logger
    )
        where T1 : InventoryComponent
        where T2 : InventoryComponent =>
        instances
            .Having<T1>(factory, logger)
            .Having<T2>(factory, logger)
            .Select(item => (Get<T1>(item), Get<T2>(item)));

    public static IEnumerable<(T1, T2, T3)> GetComponents<T1, T2, T3>(
        this IEnumerable<InventoryInstance> instances,
        InventoryInstanceFactory factory,
        ILogger logger
    )
        where T1 : InventoryComponent
        where T2 : InventoryComponent
        where T3 : InventoryComponent =>
        instances
            .Having<T1>(factory, logger)
            .Having<T2>(factory, logger)
            .Having<T3>(factory, logger)
            .Select(item => (Get<T1>(item), Get<T2>(item), Get<T3>(item)));

    public static IEnumerable<(T1, T2, T3, T4)> GetComponents<T1, T2, T3, T4>(
        this IEnumerable<InventoryInstance> instances,
        InventoryInstanceFactory factory,
        ILogger logger
    )
        where T1 : InventoryComponent
        where T2 : InventoryComponent
        where T3 : InventoryComponent
        where T4 : InventoryComponent =>
        instances
            .Having<T1>(factory, logger)
            .Having<T2>(factory, logger)
            .Having<T3>(factory, logger)
            .Having<T4>(factory, logger)
            .Select(item => (Get<T1>(item), Get<T2>(item), Get<T3>(item), Get<T4>(item)));

    /// <summary>
    /// Unlike the overloads for fewer components, this one starts from raw items and resolves them
    /// itself, so one pass can warn of missing configurations as well as of missing components.
    /// </summary>
    public static IEnumerable<(T1, T2, T3, T4, T5)> GetComponents<T1, T2, T3, T4, T5>(
        this IEnumerable<ItemInstance> items,
        InventoryInstanceFactory factory,
        ILogger logger
    )
        where T1 : InventoryComponent
        where T2 : InventoryComponent
        where T3 : InventoryComponent
        where T4 : InventoryComponent
        where T5 : InventoryComponent =>
        items
            .GetInventoryInstances(factory, logger)
            .Having<T1>(factory, logger)
            .Having<T2>(factory, logger)
            .Having<T3>(factory, logger)
            .Having<T4>(factory, logger)
            .Having<T5>(factory, logger)
            .Select(item => (Get<T1>(item), Get<T2>(item), Get<T3>(item), Get<T4>(item), Get<T5>(item)));

    private static IEnumerable<InventoryInstance> Having<T>(
        this IEnumerable<InventoryInstance> instances,
        InventoryInstanceFactory factory,
        ILogger logger
    )
        where T : InventoryComponent
    {
        foreach (var instance in instances)
        {
            // The component is discarded here and looked up again by Get, which relies on the
            // factory having left it in the instance's Components.
            if (factory.TryGetOrCreateComponent<T>(instance, out _))
            {
                yield return instance;
            }
            else
            {
                logger.LogWarning("Missing component: {Type}", typeof(T));
            }
        }
    }

    /// <summary>
    /// First throws when there is no T, so call this only after Having for the same type. If
    /// several components are a T, subclasses included, the first in the order of Components wins.
    /// </summary>
    private static T Get<T>(InventoryInstance instance)
        where T : InventoryComponent => instance.Components.OfType<T>().First();
}
