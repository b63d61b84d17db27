using Engine.Scenes;

namespace Legacy.Rooms;

/// <summary>A way from one room into the next, or several that open together.</summary>
public abstract class PortalBase : Component
{
    public abstract void Open();

    public abstract void Close();

    public abstract bool InOpened();

    /// <summary>The viewer has come into one of the rooms that keep it shut to others.</summary>
    public abstract void GroupOpen();

    public abstract void GroupClose();
}
