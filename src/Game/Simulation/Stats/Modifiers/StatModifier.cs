/*
 * Finds a field by name once, then changes it through its offset without further reflection. The
 * constructor that takes a name fills in offset and type; Combine and ApplyMultiplier make new
 * modifiers for the same field with other deltas, and ModifyStat applies the result.
 * StatModifierCollection relies on this to keep one sum for each field. The change is worked out
 * from the base record and added to the modified one, so earlier changes are not scaled again.
 */
using System.Reflection;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Changes one field of a stat record by a fraction of its base value and by an absolute amount.</summary>
public readonly struct StatModifier<TStats>(
    StatModifier<TStats>.FieldType fieldType,
    FieldOffset<TStats> fieldOffset,
    float fractionOfBaseDelta,
    float absoluteDelta
)
    where TStats : unmanaged
{
    /// <summary>
    /// Type and offset have to describe the same field, since ModifyStat reinterprets the bytes at
    /// the offset as this type.
    /// </summary>
    private readonly FieldType _fieldType = fieldType;
    private readonly FieldOffset<TStats> _fieldOffset = fieldOffset;
    private readonly float _fractionOfBaseDelta = fractionOfBaseDelta;
    private readonly float _absoluteDelta = absoluteDelta;

    /// <summary>Looks the field up by reflection: make it once and keep it.</summary>
    public StatModifier(string fieldName, float fractionOfBaseDelta, float absoluteDelta)
        : this(FieldType.Invalid, default, fractionOfBaseDelta, absoluteDelta) =>
        GetFieldData(fieldName, out _fieldOffset, out _fieldType);

    /// <summary>
    /// Invalid is 0 so that a default modifier has no usable type, and ModifyStat throws instead of
    /// writing somewhere.
    /// </summary>
    public enum FieldType
    {
        Invalid = 0,
        Byte = 1,
        Int = 2,
        Float = 3,
        Vector2 = 4,
    }

    /// <summary>
    /// StatModifierCollection compares it to find the sum that a modifier belongs to. That check
    /// has to come before Combine, which does not compare the fields itself.
    /// </summary>
    public FieldOffset<TStats> FieldOffset => _fieldOffset;

    /// <summary>The first one's field, with the deltas of the first and the weighted deltas of the second.</summary>
    public static StatModifier<TStats> Combine(
        StatModifier<TStats> existing,
        StatModifier<TStats> multiplied,
        float multiplier
    ) =>
        existing.With(
            existing._fractionOfBaseDelta + multiplied._fractionOfBaseDelta * multiplier,
            existing._absoluteDelta + multiplied._absoluteDelta * multiplier
        );

    /// <summary>
    /// Both deltas are scaled: a fraction of 0.1 and an amount of 2 at weight 3 become 0.3 and 6.
    /// </summary>
    public static StatModifier<TStats> ApplyMultiplier(StatModifier<TStats> modifier, float multiplier) =>
        modifier.With(modifier._fractionOfBaseDelta * multiplier, modifier._absoluteDelta * multiplier);

    /// <summary>Adds its change to the field in <paramref name="modifiedData"/>. Integers round half to even.</summary>
    public void ModifyStat(in TStats baseData, ref TStats modifiedData)
    {
        switch (_fieldType)
        {
            case FieldType.Float:
                // A base of 100 with a fraction of 0.2 and an amount of 5 adds 25.
                _fieldOffset.In<float>(ref modifiedData) += ChangeOf(_fieldOffset.Read<float>(baseData));
                break;
            case FieldType.Int:
                ref var count = ref _fieldOffset.In<int>(ref modifiedData);
                // Rounding comes after the sum: 3 with a fraction of 0.5 is 4.5 and becomes 4. The
                // sum is a float, which holds whole numbers exactly only up to 16,777,216.
                count = (int)MathF.Round(count + ChangeOf(_fieldOffset.Read<int>(baseData)));
                break;
            case FieldType.Byte:
                ref var few = ref _fieldOffset.In<byte>(ref modifiedData);
                // Saturating keeps the result from wrapping round: 250 + 10 becomes 255, and
                // anything below 0 becomes 0.
                few = byte.CreateSaturating(MathF.Round(few + ChangeOf(_fieldOffset.Read<byte>(baseData))));
                break;
            case FieldType.Vector2:
                var pair = _fieldOffset.Read<Vector2>(baseData);
                // The fraction scales each component by its own base, and the amount is added to
                // both.
                _fieldOffset.In<Vector2>(ref modifiedData) += new Vector2(ChangeOf(pair.X), ChangeOf(pair.Y));
                break;
            default:
                throw new ArgumentOutOfRangeException();
        }
    }

    private static void GetFieldData(string fieldName, out FieldOffset<TStats> offset, out FieldType type)
    {
        // Finds public instance fields only, by their exact name including case; a property is not
        // found.
        var field =
            typeof(TStats).GetField(fieldName, BindingFlags.Public | BindingFlags.Instance)
            ?? throw new InvalidOperationException($"Unknown field '{fieldName}' on type {typeof(TStats).FullName}");
        if (!TryGetFieldType(field.FieldType, out type))
        {
            throw new InvalidOperationException($"Unsupported type: {field.FieldType}");
        }

        offset = new FieldOffset<TStats>(field);
    }

    private static bool TryGetFieldType(Type type, out FieldType fieldType)
    {
        // The type has to match exactly, so an enum or a short is refused even though it holds an
        // integer.
        fieldType =
            type == typeof(byte) ? FieldType.Byte
            : type == typeof(int) ? FieldType.Int
            : type == typeof(float) ? FieldType.Float
            : type == typeof(Vector2) ? FieldType.Vector2
            : FieldType.Invalid;
        return fieldType != FieldType.Invalid;
    }

    // The fraction never takes more than the whole base.
    private float ChangeOf(float baseValue) => MathF.Max(-1, _fractionOfBaseDelta) * baseValue + _absoluteDelta;

    /// <summary>
    /// The limit on the fraction is left to ChangeOf, so sums stay open: -0.7 and -0.6 are kept as
    /// -1.3, and a later +0.5 makes that -0.8.
    /// </summary>
    private StatModifier<TStats> With(float fraction, float absolute) =>
        new(_fieldType, _fieldOffset, fraction, absolute);
}
