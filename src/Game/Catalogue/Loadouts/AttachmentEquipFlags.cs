using MessagePack;

namespace RadazUvodarIderezi.Scripts.Simulation;

/// <summary>Which entries of a firearm's list of attachments are fitted, one bit for each.</summary>
[MessagePackObject]
public record struct AttachmentEquipFlags([property: Key(0)] ushort Attachments)
{
    public const int MaxAttachments = 10;

    public bool this[int index]
    {
        readonly get => (Attachments & (1 << index)) != 0;
        set => Attachments = (ushort)(value ? Attachments | (1 << index) : Attachments & ~(1 << index));
    }

    public override readonly string ToString() => Convert.ToString(Attachments, 2).PadLeft(MaxAttachments, '0');
}
