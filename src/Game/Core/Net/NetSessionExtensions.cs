/*
 * Looks a networked property up by name in the behaviour's layout and returns its offset, throwing
 * if the name or the type does not fit.
 */
using System.Reflection;
using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Core;

public static class NetSessionExtensions
{
    /// <summary>Where a networked property of type <typeparamref name="T"/> begins in its behaviour's state, in words.</summary>
    public static int GetNetworkedPropertyOffset<T>(this NetworkBehaviour behaviour, string name)
    {
        const BindingFlags anyOfInstance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        // Reflection runs only after the lookup fails, to tell a misspelt name from a property
        // that is not networked.
        if (behaviour.Layout.Find(name) is not { } field)
        {
            throw new InvalidOperationException(
                behaviour.GetType().GetProperty(name, anyOfInstance) is null
                    ? $"Could not find property name {name}"
                    : $"Property {name} is not a [Networked] property"
            );
        }

        // The type must match exactly; a base type or interface of it throws.
        return field.Type == typeof(T)
            ? field.Offset
            : throw new InvalidOperationException($"Property {name} is not a of type {typeof(T).FullName} property");
    }
}
