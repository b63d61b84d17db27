using System.Runtime.InteropServices;
using Engine.Mathematics;

namespace Engine.Net;

internal enum OriginKind
{
    Template,
    Nested,
    Scene,
}

/// <summary>How a client comes by the instance of an object.</summary>
/// <param name="Kind">Says which of the others count.</param>
/// <param name="Template">What it is made from.</param>
/// <param name="Pose">Where it is made.</param>
/// <param name="NestedNumber">From 1; also how far its id lies behind that of the outermost object.</param>
/// <param name="Guid">Its name in the level.</param>
internal readonly record struct Origin(
    OriginKind Kind,
    NetworkTemplateId Template = default,
    Pose Pose = default,
    int NestedNumber = 0,
    Guid Guid = default
)
{
    public static Origin Read(ref BitReader bits)
    {
        switch ((OriginKind)bits.ReadCount((int)OriginKind.Scene))
        {
            case OriginKind.Template:
                var template = new NetworkTemplateId(bits.Read(32));
                var pose = ReadRaw<Pose>(ref bits);
                if (!pose.IsFinite)
                {
                    bits.Spoil();
                }

                return new Origin(OriginKind.Template, template, pose);
            case OriginKind.Nested:
                return new Origin(OriginKind.Nested, NestedNumber: bits.ReadCount(ushort.MaxValue) + 1);
            default:
                return new Origin(OriginKind.Scene, Guid: ReadRaw<Guid>(ref bits));
        }
    }

    public void Write(ref BitWriter bits)
    {
        bits.WriteCount((uint)Kind);
        switch (Kind)
        {
            case OriginKind.Template:
                bits.Write(Template.Raw, 32);
                WriteRaw(ref bits, Pose);
                break;
            case OriginKind.Nested:
                bits.WriteCount((uint)NestedNumber - 1);
                break;
            default:
                WriteRaw(ref bits, Guid);
                break;
        }
    }

    private static T ReadRaw<T>(ref BitReader bits)
        where T : unmanaged
    {
        T value = default;
        bits.ReadBytes(MemoryMarshal.AsBytes(new Span<T>(ref value)));
        return value;
    }

    private static void WriteRaw<T>(ref BitWriter bits, T value)
        where T : unmanaged => bits.WriteBytes(MemoryMarshal.AsBytes(new ReadOnlySpan<T>(in value)));
}
