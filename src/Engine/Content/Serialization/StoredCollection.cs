/*
 * Lets the copier and the reader treat generic collections as arrays. For picks an adapter by the
 * open generic type and closes it over the same type arguments, so List of int gets OfList of int
 * with int[] as its ArrayType. ToArray and FromArray then convert between the two, each building a
 * new object.
 */
namespace Engine.Content.Serialization;

/// <summary>Turns a list, set or dictionary into an array and back, so that only arrays need walking.</summary>
internal abstract class StoredCollection
{
    /// <summary>
    /// An adapter must take the same type parameters in the same order as its collection, because
    /// For passes them on unchanged.
    /// </summary>
    private static readonly Dictionary<Type, Type> Adapters = new()
    {
        [typeof(List<>)] = typeof(OfList<>),
        [typeof(HashSet<>)] = typeof(OfSet<>),
        [typeof(Dictionary<,>)] = typeof(OfDictionary<,>),
    };

    public abstract Type ArrayType { get; }

    /// <summary>
    /// Only the exact generic types match; an array, or a class derived from a list, yields null.
    /// </summary>
    public static StoredCollection? For(Type type) =>
        type.IsGenericType && Adapters.TryGetValue(type.GetGenericTypeDefinition(), out var adapter)
            ? (StoredCollection?)Activator.CreateInstance(adapter.MakeGenericType(type.GenericTypeArguments))
            : null;

    /// <summary>A new array of the items.</summary>
    public abstract Array ToArray(object collection);

    /// <summary>
    /// The array must be of ArrayType, or the cast in the adapter throws.
    /// </summary>
    public abstract object FromArray(Array items);

    private sealed class OfList<T> : StoredCollection
    {
        public override Type ArrayType => typeof(T[]);

        public override Array ToArray(object collection) => ((List<T>)collection).ToArray();

        public override object FromArray(Array items) => new List<T>((T[])items);
    }

    private sealed class OfSet<T> : StoredCollection
    {
        public override Type ArrayType => typeof(T[]);

        public override Array ToArray(object collection) => ((HashSet<T>)collection).ToArray();

        /// <summary>
        /// Equal items collapse into one, so the set may be smaller than the array.
        /// </summary>
        public override object FromArray(Array items) => new HashSet<T>((T[])items);
    }

    private sealed class OfDictionary<TKey, TValue> : StoredCollection
        where TKey : notnull
    {
        public override Type ArrayType => typeof(KeyValuePair<TKey, TValue>[]);

        public override Array ToArray(object collection) => ((Dictionary<TKey, TValue>)collection).ToArray();

        /// <summary>
        /// A null or repeated key makes this constructor throw, so the keys must be complete before
        /// the call.
        /// </summary>
        public override object FromArray(Array items) =>
            new Dictionary<TKey, TValue>((KeyValuePair<TKey, TValue>[])items);
    }
}
