using System.Reflection;
using Engine.Content;

namespace Legacy.Data;

/// <summary>
/// The fields by which an object is written: public ones unless they are marked otherwise, others only if marked. Those of
/// its own type come first.
/// </summary>
internal static class SerializedFields
{
    private const BindingFlags OwnFields =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public static IEnumerable<FieldInfo> Of(Type? type) =>
        type is null
            ? []
            : type.GetFields(OwnFields)
                .OrderBy(field => field.MetadataToken)
                .Where(field =>
                    field.IsPublic
                        ? !field.IsDefined(typeof(NonSerializedAttribute))
                        : field.IsDefined(typeof(SerializedAttribute))
                )
                .Concat(Of(type.BaseType));
}
