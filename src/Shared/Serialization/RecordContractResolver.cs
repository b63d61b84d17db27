using System.Collections;
using System.Reflection;
using Newtonsoft.Json.Serialization;

namespace RadazUvodarIderezi.Shared.Serialization;

/// <summary>
/// Makes filling a live record safe. Screens are bound to its reactive members, so those are emptied and refilled but
/// never replaced; and a collection ends with what the text holds, instead of having it appended.
/// </summary>
internal sealed class RecordContractResolver : ReflectionContractResolver
{
    /// <summary>The types of a record's members, or of a collection's items.</summary>
    public List<Type> HeldBy(Type type) =>
        ResolveContract(type) switch
        {
            JsonObjectContract record =>
            [
                .. record.Properties.Where(member => !member.Ignored).Select(member => member.PropertyType!),
            ],
            JsonArrayContract { CollectionItemType: { } item } => [item],
            JsonDictionaryContract { DictionaryValueType: { } value } => [value],
            _ => [],
        };

    protected override JsonContract CreateContract(Type objectType)
    {
        var contract = base.CreateContract(objectType);
        if (
            contract is JsonArrayContract or JsonDictionaryContract
            && contract.CreatedType.GetMethod("Clear", []) is { } clear
        )
        {
            contract.OnDeserializingCallbacks.Add(
                (collection, _) =>
                {
                    if (collection is not ICollection { Count: 0 } && contract.CreatedType.IsInstanceOfType(collection))
                    {
                        clear.Invoke(collection, null);
                    }
                }
            );
        }

        // A reactive property that no converter covers is written as its holder: {"Value": …, "HasValue": true}.
        if (
            contract is JsonObjectContract holder
            && ValueOf(objectType) is { } value
            && !holder.Properties.Contains("HasValue")
        )
        {
            holder.Properties.Add(
                new JsonProperty
                {
                    PropertyName = "HasValue",
                    PropertyType = typeof(bool),
                    DeclaringType = objectType,
                    Readable = true,
                    ValueProvider = new HasValueProvider(value),
                }
            );
        }

        return contract;
    }

    protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
    {
        var property = base.CreateProperty(member, memberSerialization);
        var type = property.PropertyType!;
        if (
            type == typeof(ShortId)
            || ValueOf(type)?.PropertyType is { } held && (held == typeof(ShortId) || held == typeof(string))
        )
        {
            property.NullValueHandling = NullValueHandling.Include;
        }

        if (EmptierOf(type) is { } empty && property.Readable)
        {
            property.ValueProvider = new KeptMember(property.ValueProvider!, type, empty, property.Writable);
            property.Writable = true;
        }
        else if (property.Writable && type.Namespace == typeof(List<>).Namespace)
        {
            property.ObjectCreationHandling ??= ObjectCreationHandling.Replace;
        }

        return property;
    }

    private static PropertyInfo? ValueOf(Type type) => FindBase(type, typeof(ReactiveProperty<>))?.GetProperty("Value");

    /// <summary>How a member of this type is reset in place; null for a type that is simply replaced.</summary>
    private static Action<object>? EmptierOf(Type type)
    {
        if (type == typeof(ReactiveBitArray))
        {
            return bits => ((ReactiveBitArray)bits).SetAllFalse();
        }

        if (ValueOf(type) is { } value)
        {
            return property => value.SetValue(property, null);
        }

        var collection = FindBase(type, typeof(ReactiveCollection<>)) ?? FindBase(type, typeof(ReactiveDictionary<,>));
        return collection?.GetMethod("Clear", []) is { } clear ? items => clear.Invoke(items, null) : null;
    }

    private static Type? FindBase(Type? type, Type definition) =>
        type is null || (type.IsGenericType && type.GetGenericTypeDefinition() == definition)
            ? type
            : FindBase(type.BaseType, definition);

    private sealed class KeptMember(IValueProvider member, Type type, Action<object> empty, bool isWritable)
        : IValueProvider
    {
        public object? GetValue(object target) => member.GetValue(target);

        public void SetValue(object target, object? value)
        {
            if (value is null && member.GetValue(target) is { } kept)
            {
                empty(kept);
            }
            else if (isWritable)
            {
                member.SetValue(target, value ?? Activator.CreateInstance(type));
            }
        }
    }

    private sealed class HasValueProvider(PropertyInfo held) : IValueProvider
    {
        public object GetValue(object target) => held.GetValue(target) is not null;

        public void SetValue(object target, object? value) =>
            throw new NotSupportedException("HasValue follows Value.");
    }
}
