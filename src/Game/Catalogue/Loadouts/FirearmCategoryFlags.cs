namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>A set of firearm categories, one bit for each category's number.</summary>
public record struct FirearmCategoryFlags(ushort FirearmType)
{
    public const int MaxFirearmTypes = 6;

    public bool this[int category]
    {
        readonly get => (FirearmType & (1 << category)) != 0;
        set => FirearmType = (ushort)(value ? FirearmType | (1 << category) : FirearmType & ~(1 << category));
    }

    public override readonly string ToString() => Convert.ToString(FirearmType, 2).PadLeft(MaxFirearmTypes, '0');
}
