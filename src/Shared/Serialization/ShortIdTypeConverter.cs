using System.ComponentModel;
using System.Globalization;

namespace RadazUvodarIderezi.Shared.Serialization;

/// <summary>Makes an id its bare text where it is the key of a dictionary, which JSON converters never see.</summary>
internal sealed class ShortIdTypeConverter : TypeConverter
{
    public override bool CanConvertFrom(ITypeDescriptorContext? context, Type sourceType) =>
        sourceType == typeof(string);

    public override object ConvertFrom(ITypeDescriptorContext? context, CultureInfo? culture, object value) =>
        new ShortId((string)value);

    public override object? ConvertTo(
        ITypeDescriptorContext? context,
        CultureInfo? culture,
        object? value,
        Type destinationType
    ) => (value as ShortId?)?.Value;
}
