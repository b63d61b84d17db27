using Engine.Content;

namespace Legacy.Rooms;

/// <summary>Opens and closes several portals as one. Rooms that count their viewers cannot use it.</summary>
public sealed class PortalGroup : PortalBase
{
    [Serialized]
    internal Portal[] m_Portals = [];

    public override void Open() => Array.ForEach(m_Portals, portal => portal.Open());

    public override void Close() => Array.ForEach(m_Portals, portal => portal.Close());

    public override bool InOpened() => throw new NotImplementedException("A group is neither open nor closed.");

    public override void GroupOpen() => throw new NotImplementedException("A group counts nobody.");

    public override void GroupClose() => throw new NotImplementedException("A group counts nobody.");
}
