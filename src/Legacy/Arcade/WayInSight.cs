using Legacy.Rooms;
using Legacy.Scenes;

namespace Legacy.Arcade;

/// <summary>A way between two rooms, for the camera that is on.</summary>
public sealed class WayInSight : PortalOpenCloseBasedOnOCC
{
    protected override void Update()
    {
        m_ValidCamera = CameraProfileManagerBase.ActiveCamera;
        base.Update();
    }
}
