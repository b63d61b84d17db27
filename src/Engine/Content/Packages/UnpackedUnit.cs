using Engine.Content.Serialization;

namespace Engine.Content.Packages;

/// <summary>A unit that has been brought as far as any thread can bring it.</summary>
internal sealed class UnpackedUnit
{
    public UnpackedUnit(UnitAddress address, StoredUnit stored)
    {
        (Address, Stored) = (address, stored);
        if (stored.Links.Length == 0 && UnitReader.IsAsset(stored.Bytes))
        {
            Filled = new UnitReader(stored);
            Filled.Fill([]);
        }
        else
        {
            UnitReader.MeetTypes(stored.Bytes);
        }
    }

    public UnitAddress Address { get; }
    public StoredUnit Stored { get; }

    /// <summary>An asset that needs no other, such as a texture or a mesh, is read already and lacks only its hooks.</summary>
    public UnitReader? Filled { get; }
}
