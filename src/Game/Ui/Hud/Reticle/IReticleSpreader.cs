using Engine.Mathematics;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>A reticle that shows how far bullets may stray.</summary>
public interface IReticleSpreader
{
    /// <param name="offset">From the middle of the screen, in canvas units.</param>
    void UpdateCrosshairSpread(float offset);

    void SetColour(Color colour);
}
