using Engine.Content;
using Engine.Scenes;

namespace Engine.Rendering;

/// <summary>
/// Makes all below it a world of its own, as for a preview in a menu: its cameras see only its renderers, its lights
/// shine only on them, and they stand in a photographer's studio in place of the level's light and fog.
/// </summary>
public sealed class LightRig : Component
{
    /// <summary>Multiplies the studio's soft light and reflections.</summary>
    [field: Serialized]
    public float Ambient { get; set; } = 1;

    protected override void OnEnable() => Application.Rendering.RigVersion++;

    protected override void OnDisable() => Application.Rendering.RigVersion++;
}
