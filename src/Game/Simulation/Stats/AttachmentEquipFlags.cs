namespace RadazUvodarIderezi.Scripts.Simulation;

/// <summary>Which entries of a firearm's list of attachments are fitted, one bit for each.</summary>
public record struct AttachmentEquipFlags(ushort Attachments)
{
    public const int MaxAttachments = 10;

    public bool this[int index]
    {
        readonly get => (Attachments & (1 << index)) != 0;
        set => Attachments = (ushort)(value ? Attachments | (1 << index) : Attachments & ~(1 << index));
    }

    public override readonly string ToString() => Convert.ToString(Attachments, 2).PadLeft(MaxAttachments, '0');
}
