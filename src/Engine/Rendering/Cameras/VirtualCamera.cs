using Engine.Content;
using Engine.Scenes;

namespace Engine.Rendering;

/// <summary>A place and a lens for the real camera. Of the enabled ones with the highest priority, the newest has it.</summary>
public sealed class VirtualCamera : Component
{
    [field: Serialized]
    public int Priority { get; set; } = 10;

    /// <summary>Vertical, in degrees.</summary>
    [field: Serialized]
    public float FieldOfView { get; set; } = 60;

    [field: Serialized]
    public float NearClip { get; set; } = 0.1f;

    [field: Serialized]
    public float FarClip { get; set; } = 500;

    /// <summary>Null for a camera that cannot shake.</summary>
    [field: Serialized]
    public CameraNoise? Noise { get; set; }

    /// <summary>The later it was enabled, the higher.</summary>
    internal long Turn { get; private set; }

    protected override void OnEnable()
    {
        var cameras = Application.Rendering.VirtualCameras;
        foreach (var other in cameras.All)
        {
            Turn = Math.Max(Turn, other.Turn + 1);
        }

        cameras.Add(this);
    }

    protected override void OnDisable() => Application.Rendering.VirtualCameras.Remove(this);
}
