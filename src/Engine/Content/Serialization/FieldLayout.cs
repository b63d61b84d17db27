using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

namespace Engine.Content.Serialization;

/// <summary>Decides which fields of a type are stored, and finds where they lie. Structs dissolve into their owner.</summary>
internal static class FieldLayout
{
    private const BindingFlags OwnFields =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private delegate void OffsetProbe(object? instance, ref byte start, int[] offsets);

    /// <summary>The stored fields of a class, those of its bases first.</summary>
    public static Slot[] OfClass(Type type) => Place(type, [.. StoredFields(type)]);

    /// <summary>The slots of one variable of that type.</summary>
    public static Slot[] OfValue(Type type, string name)
    {
        if (type.IsPointer || type.IsFunctionPointer || IsAddress(type) || type.IsSubclassOf(typeof(Delegate)))
        {
            throw new ContentException($"{name} is a {type.Name}, which cannot be stored.");
        }

        if (!type.IsValueType)
        {
            return [new Slot(name, type, 0, 0)];
        }

        if (IsPlain(type) && !HasGaps(type))
        {
            return [new Slot(name, type, 0, RuntimeHelpers.SizeOf(type.TypeHandle))];
        }

        var fields = type.GetFields(OwnFields);
        return Place(type, fields.Any(IsMarked) ? Array.FindAll(fields, IsMarked) : fields);
    }

    /// <summary>All instance fields, those of the bases first, each class's in the order of declaration.</summary>
    public static IEnumerable<FieldInfo> AllFields(Type? type) =>
        type is null ? [] : AllFields(type.BaseType).Concat(type.GetFields(OwnFields).OrderBy(f => f.MetadataToken));

    public static IEnumerable<FieldInfo> StoredFields(Type type) =>
        AllFields(type)
            .Where(field =>
                IsMarked(field) || (StoresAll(field.DeclaringType!) && !field.IsDefined(typeof(NonSerializedAttribute)))
            );

    private static bool IsMarked(FieldInfo field) => field.IsDefined(typeof(SerializedAttribute));

    /// <summary>The standard marker serves classes that cannot see the engine; marked fields take precedence.</summary>
    private static bool StoresAll(Type type) =>
        type.IsDefined(typeof(SerializableAttribute), inherit: false) && !type.GetFields(OwnFields).Any(IsMarked);

    private static bool IsAddress(Type type) => type == typeof(nint) || type == typeof(nuint);

    public static bool IsPlain(Type type) =>
        (type.IsPrimitive && !IsAddress(type))
        || type.IsEnum
        || (type.IsValueType && !type.IsPrimitive && type.GetFields(OwnFields).All(field => IsPlain(field.FieldType)));

    /// <summary>What lies between two fields is whatever the memory held before, and would make the same content differ.</summary>
    private static bool HasGaps(Type type)
    {
        if (
            type.IsPrimitive
            || type.IsEnum
            || type.StructLayoutAttribute is { Size: > 0 }
            || type.IsDefined(typeof(InlineArrayAttribute))
        )
        {
            return false;
        }

        var fields = type.GetFields(OwnFields);
        return fields.Sum(field => RuntimeHelpers.SizeOf(field.FieldType.TypeHandle))
                < RuntimeHelpers.SizeOf(type.TypeHandle)
            || fields.Any(field => HasGaps(field.FieldType));
    }

    private static Slot[] Place(Type owner, FieldInfo[] fields)
    {
        var offsets = Measure(owner, fields);
        return
        [
            .. fields.SelectMany(
                (field, i) =>
                    OfValue(field.FieldType, $"{field.DeclaringType!.Name}.{field.Name}")
                        .Select(slot => slot with { Offset = slot.Offset + offsets[i] })
            ),
        ];
    }

    /// <summary>Asks the runtime for each field's address: one small method per type, and no boxing ever after.</summary>
    private static int[] Measure(Type owner, FieldInfo[] fields)
    {
        if (fields.Length == 0)
        {
            return [];
        }

        Type[] parameters = [typeof(object), typeof(byte).MakeByRefType(), typeof(int[])];
        var probe = new DynamicMethod("Offsets", null, parameters, typeof(FieldLayout).Module, skipVisibility: true);
        var code = probe.GetILGenerator();
        for (var i = 0; i < fields.Length; i++)
        {
            code.Emit(OpCodes.Ldarg_2);
            code.Emit(OpCodes.Ldc_I4, i);
            code.Emit(owner.IsValueType ? OpCodes.Ldarg_1 : OpCodes.Ldarg_0);
            code.Emit(OpCodes.Ldflda, fields[i]);
            code.Emit(OpCodes.Ldarg_1);
            code.Emit(OpCodes.Sub);
            code.Emit(OpCodes.Conv_I4);
            code.Emit(OpCodes.Stelem_I4);
        }

        code.Emit(OpCodes.Ret);
        var offsets = new int[fields.Length];
        var sample = owner.IsValueType ? new StrongBox<byte>() : RuntimeHelpers.GetUninitializedObject(owner);
        probe.CreateDelegate<OffsetProbe>()(sample, ref Slot.FieldsOf(sample), offsets);
        return offsets;
    }
}
