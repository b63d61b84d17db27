using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;

namespace Legacy.Effects;

/// <summary>Gives a menu a number of lights of its own, whatever the player's settings are.</summary>
public sealed class ForcePixelLights : Component
{
    [Serialized]
    internal int m_OverridePixelLightCount = 3;

    private int m_OldPixelLights;

    protected override void Awake()
    {
        var quality = Application.Rendering.Quality;
        (m_OldPixelLights, quality.PixelLights) = (quality.PixelLights, m_OverridePixelLightCount);
    }

    protected override void OnDestroy() => Application.Rendering.Quality.PixelLights = m_OldPixelLights;
}
