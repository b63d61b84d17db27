using Engine.Scenes;

namespace Engine.Rendering;

/// <summary>A renderer, light or camera: it belongs to the nearest <see cref="LightRig"/> above it, or to the world.</summary>
public abstract class RigMember : Component
{
    private LightRig? _rig;
    private int _knownVersion;

    internal LightRig? RigIn(RenderWorld world)
    {
        if (_knownVersion != world.RigVersion)
        {
            _knownVersion = world.RigVersion;
            _rig = SceneObject.GetInParents<LightRig>() is { IsActiveAndEnabled: true } rig ? rig : null;
        }

        return _rig;
    }

    protected override void OnParentChanged() => _knownVersion = 0;
}
