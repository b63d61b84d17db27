using Engine;
using Engine.Rendering;

namespace RadazUvodarIderezi.Scripts.Core;

public static class LightmapSettingsUtils
{
    /// <summary>Takes the baked light from the level that is shown, if there is one, before another is loaded.</summary>
    public static void UnloadLightmapsAndLightProbes() => Application.Current.Rendering.Level?.ClearBakedLight();
}
